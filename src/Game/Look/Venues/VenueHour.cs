using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The lighting and sky for a time of day. Colours are linear.</summary>
internal sealed record VenueHour(string Name)
{
    /// <summary>The direction towards the sun.</summary>
    public required Vector3 Sun { get; init; }

    public Vector3 SunColor { get; init; }

    // This and the properties down to the shadow's come from each ground's tables.
    public Vector3 Zenith { get; init; }

    public Vector3 Horizon { get; init; }

    public Vector3 Grass { get; init; }

    /// <summary>The light remaining in a player's shadow.</summary>
    public Vector3 Shadow { get; init; }

    /// <summary>The fraction of sunlight that a player's shadow blocks.</summary>
    public float ShadowStrength { get; init; } = 1;

    public required Vector3 Haze { get; init; }

    public float HazeDensity { get; init; } = 0.0007f;

    /// <summary>Strength of the floodlights, 0 to 1.</summary>
    public float Floodlight { get; init; }

    /// <summary>Glow of boards, windows and screens.</summary>
    public float Glow { get; init; } = 0.8f;

    public required Vector3 CloudLit { get; init; }

    public required Vector3 CloudDark { get; init; }

    public float CloudCover { get; init; } = 0.56f;

    /// <summary>Orange light along the horizon on the sun's side.</summary>
    public float SunsetGlow { get; init; }

    public bool HasStars { get; init; }

    public Vector3 Grade { get; init; } = Vector3.One;

    public bool HasSun => SunColor.X > 0;

    private static readonly VenueHour Afternoon = new("Afternoon")
    {
        Sun = Vector3.Normalize(new(-0.62f, 0.72f, -0.34f)),
        SunColor = new Vector3(1, 0.89f, 0.68f) * 2.2f,
        Haze = new(0.30f, 0.42f, 0.58f),
        CloudLit = new(1.35f, 1.30f, 1.22f),
        CloudDark = new(0.36f, 0.42f, 0.53f),
    };

    private static readonly VenueHour Dusk = new("Dusk")
    {
        Sun = Vector3.Normalize(new(-0.80f, 0.23f, 0.50f)),
        SunColor = new Vector3(1, 0.50f, 0.20f) * 1.5f,
        Haze = new(0.24f, 0.215f, 0.25f),
        HazeDensity = 0.0013f,
        Floodlight = 0.5f,
        Glow = 1.1f,
        CloudLit = new(1.15f, 0.46f, 0.26f),
        CloudDark = new(0.13f, 0.11f, 0.18f),
        SunsetGlow = 1,
        Grade = new(1.04f, 1, 0.98f),
    };

    private static readonly VenueHour Night = new("Night")
    {
        Sun = Vector3.Normalize(new(0.3f, 0.8f, -0.4f)),
        Haze = new(0.10f, 0.13f, 0.19f),
        HazeDensity = 0.0011f,
        Floodlight = 1,
        Glow = 1.5f,
        CloudLit = new(0.035f, 0.042f, 0.062f),
        CloudDark = new(0.010f, 0.014f, 0.026f),
        CloudCover = 0.45f,
        HasStars = true,
        Grade = new(0.98f, 1, 1.03f),
    };

    private static readonly VenueHour Morning = Afternoon with
    {
        Name = "Morning",
        Sun = Vector3.Normalize(new(0.74f, 0.50f, -0.40f)),
        SunColor = new Vector3(1, 0.84f, 0.60f) * 2.1f,
        Haze = new(0.36f, 0.43f, 0.54f),
        HazeDensity = 0.0011f,
        CloudCover = 0.48f,
    };

    private static readonly VenueHour Evening = Afternoon with
    {
        Name = "Evening",
        Sun = Vector3.Normalize(new(-0.82f, 0.46f, 0.30f)),
        // The stands already shade the pitch.
        Floodlight = 0.42f,
        SunColor = new Vector3(1, 0.74f, 0.45f) * 2.9f,
        Haze = new(0.42f, 0.36f, 0.34f),
        HazeDensity = 0.0010f,
        Glow = 0.9f,
        CloudLit = new(1.35f, 1.02f, 0.76f),
        CloudDark = new(0.32f, 0.31f, 0.40f),
        SunsetGlow = 0.45f,
        Grade = new(1.02f, 1, 0.98f),
    };

    private static readonly VenueHour[] All = [Morning, Afternoon, Evening, Dusk, Night];

    public static VenueHour Named(string name) => Array.Find(All, hour => hour.Name == name) ?? Afternoon;

    public Vector3 SkyAt(Vector3 direction) => Vector3.Lerp(Horizon, Zenith, MathF.Sqrt(Math.Clamp(direction.Y, 0, 1)));

    /// <summary>Ambient sky light, half desaturated so that concrete doesn't turn blue.</summary>
    public Vector3 AmbientFrom(Vector3 direction)
    {
        var sky = SkyAt(direction);
        return Vector3.Lerp(sky, new Vector3(1.06f, 1, 0.93f) * ((sky.X * 0.3f) + (sky.Y * 0.55f) + (sky.Z * 0.15f)), 0.5f);
    }

    public Lighting ToLighting(IReadOnlyList<Vector3> lamps) => new()
    {
        SunDirection = Sun,
        SunColor = SunColor,
        Zenith = Zenith,
        Horizon = Horizon,
        Ground = Warmer(Grass) * ((SunColor * Sun.Y) + Zenith + new Vector3(Floodlight * 2)),
        Haze = Haze,
        HazeDensity = HazeDensity,
        Shadow = Shadow,
        ShadowStrength = ShadowStrength,
        Floodlight = Floodlight,
        Floodlights = lamps,
        Glow = Glow,
        Grade = Grade,
    };

    /// <summary>Warms the bounce light from the grass: players also stand on clay, and green chins look sickly.</summary>
    private static Vector3 Warmer(Vector3 grass) => Vector3.Lerp(grass, new Vector3(1.15f, 1, 0.75f) * (grass.Length() * 0.62f), 0.6f);
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Dims the ground's lighting while it rains, with a weaker sun, grey haze and duller colours.</summary>
internal sealed class Overcast : Component, IFrameStep
{
    private const float SecondsToCloudOver = 4;

    private Lighting? clear;
    private Lighting? clouded;
    private float share;

    public void FrameStep()
    {
        // The time of day may have changed the lighting since the last frame.
        var isChanged = !ReferenceEquals(World.Graphics.Lighting, clouded);
        if (isChanged)
        {
            clear = World.Graphics.Lighting;
        }
        if (isChanged || share < 1)
        {
            share = MathF.Min(1, share + (World.Clock.RealFrameTime / SecondsToCloudOver));
            World.Graphics.Lighting = clouded = Veil(clear!, share);
        }
    }

    protected override void OnDisabled()
    {
        if (clear is not null && ReferenceEquals(World.Graphics.Lighting, clouded))
        {
            World.Graphics.Lighting = clear;
        }
        (clear, clouded, share) = (null, null, 0);
    }

    private static Lighting Veil(Lighting light, float share) => light with
    {
        SunColor = Vector3.Lerp(light.SunColor, Grey(light.SunColor) * 0.5f, share),
        Zenith = Vector3.Lerp(light.Zenith, Grey(light.Zenith) * 1.5f, share),
        Horizon = Vector3.Lerp(light.Horizon, Grey(light.Horizon), share),
        Haze = Vector3.Lerp(light.Haze, Grey(light.Haze) * 0.9f, share),
        HazeDensity = light.HazeDensity * (1 + (2.5f * share)),
        CloudCover = 0.85f * share,
        Grade = Vector3.Lerp(light.Grade, light.Grade * new Vector3(0.86f, 0.90f, 0.95f), share),
    };

    private static Vector3 Grey(Vector3 light) => new((light.X * 0.3f) + (light.Y * 0.55f) + (light.Z * 0.15f));
}

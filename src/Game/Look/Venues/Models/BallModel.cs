using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The cricket ball, with a stitched seam and a slight gloss. As it ages, one side roughens while the other stays polished.</summary>
public sealed class BallModel : Component
{
    private const int Width = 384;
    private const int Height = 192;
    private const float SecondsBetweenLooks = 5;

    // Larger than life, or the ball would be a single pixel to the batsman.
    internal const float Radius = 0.046f;

    /// <summary>Brightness on the thermal camera, where skin is 0.6.</summary>
    private const float Warmth = 0.8f;

    /// <summary>
    /// The minimum size of the bounding sphere as a fraction of screen height. The sphere is 1.7 times as wide as the ball, so the ball
    /// covers about nine pixels at 720p.
    /// </summary>
    private const float LeastHeight = 0.021f;

    /// <summary>The emissive fraction, which keeps the ball visible in the shadow of the stands.</summary>
    private const float Glow = 0.35f;

    private const float OversUntilWorn = 40;
    private const int Steps = 8;

    // In radians from the centre of the seam: its edge, and the rows of stitches on either side.
    private const float SeamWidth = 0.27f;
    private const int Stitches = 54;
    private static readonly (float From, float To)[] Rows = [(0.025f, 0.095f), (0.135f, 0.205f)];

    private static readonly Vector3 Soil = new(0.13f, 0.10f, 0.065f);
    private static readonly Vector3 PaleThread = new(0.80f, 0.74f, 0.58f);
    private static readonly Vector3 DarkThread = new(0.035f, 0.075f, 0.055f);

    private readonly Texture picture = new("ball", Width, Height) { Repeats = true };
    private (Color Cover, int Wear) painted = (default, -1);

    /// <summary>The colour of the leather when new.</summary>
    public Color Cover { get; set; } = new(0.93f, 0.92f, 0.88f);

    /// <summary>0 for a new ball, 1 for an old one. In a match it increases with the overs bowled.</summary>
    public float Wear { get; set; }

    /// <summary>Adds the ball's visuals, unless the world has no viewer.</summary>
    public static void Build(SceneObject ball)
    {
        if (ball.World.HasViewer)
        {
            var model = new BallModel();
            var renderer = ball.AddComponent<MeshRenderer>();
            renderer.Mesh = Shape();
            renderer.Material = new Material("lit") { MainTexture = model.picture }.Set("warmth", Warmth);
            renderer.LeastHeight = LeastHeight;
            (renderer.CastsShadow, renderer.MovesInSteps, renderer.ContactShadow) = (true, true, 0.075f);
            ball.AddComponent(model);
        }
    }

    protected override void OnEnabled() => CallLater(Refresh, 0, SecondsBetweenLooks);

    protected override void OnDisabled() => CancelCalls(Refresh);

    private void Refresh()
    {
        if (MatchInfo.Current is { } match)
        {
            Wear = match.getOversWithCurrentBall() / OversUntilWorn;
        }
        var now = (Cover, (int)(Math.Clamp(Wear, 0, 1) * Steps));
        if (now != painted)
        {
            painted = now;
            var leather = ((Rgba)Cover).ToLinear();
            Object.RequireComponent<MeshRenderer>().Material!.Set("glow", leather * Glow);
            PixelMap.Fill(picture, (column, row) => Rgba.FromLinear(ColorAt(column, row, leather, painted.Wear / (float)Steps)));
        }
    }

    private static Vector3 ColorAt(int column, int row, Vector3 leather, float wear)
    {
        var fromSeam = MathF.Abs(((row + 0.5f) / Height) - 0.5f) * MathF.PI;
        // Players polish one half.
        wear *= row < Height / 2 ? 0.3f : 1;
        var scuffs = Ease.Smooth(0.40f, 0.72f, Grain.Cloudy((column * 0.045f) + 4, row * 0.06f, 4)) + Ease.Smooth(0.80f, 0.92f, Grain.Blobs(column * 0.3f, row * 0.33f));
        var color = Vector3.Lerp(leather * (0.96f + (0.08f * Grain.Blobs(column * 0.13f, row * 0.2f))), (leather * 0.45f) + Soil, MathF.Min(1, scuffs) * wear * 0.8f);
        if (fromSeam > SeamWidth)
        {
            return color;
        }
        // The raised seam has a shaded edge, and a groove where the halves meet.
        color *= fromSeam < 0.018f ? 0.35f : fromSeam > SeamWidth - 0.035f ? 0.6f : 0.92f;
        var thread = Vector3.Lerp(leather.Length() < 0.4f ? PaleThread : DarkThread, Soil, wear * 0.4f);
        foreach (var (from, to) in Rows)
        {
            var slant = (fromSeam - from) * 6;
            var along = ((column + 0.5f) / Width * Stitches) + slant;
            if (fromSeam > from && fromSeam < to && along - MathF.Floor(along) < 0.62f)
            {
                return thread;
            }
        }
        return color;
    }

    private static Mesh Shape()
    {
        const int rings = 16;
        var profile = new Vector2[rings + 1];
        for (var i = 0; i <= rings; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / rings);
            profile[i] = new Vector2(sin, cos) * Radius;
        }
        return Lathe.Turn("ball", profile, 24, _ => Rgba.White.WithAlpha(0.55f));
    }
}

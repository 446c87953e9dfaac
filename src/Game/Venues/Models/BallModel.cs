using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The cricket ball: a stitched seam, a little gloss, and scuffs that grow with the overs.</summary>
public sealed class BallModel : Component
{
    private const int Width = 256;
    private const int Height = 128;
    private const float SecondsBetweenLooks = 5;

    // Larger than life, or the batsman would look for a pixel.
    private const float Radius = 0.046f;
    private const float OversUntilWorn = 40;
    private const int Steps = 8;

    private readonly Texture cover = new("ball", Width, Height) { Repeats = true };
    private int wear = -1;

    /// <summary>Gives the ball its looks; nothing where nobody watches.</summary>
    public static void Build(SceneObject ball)
    {
        if (ball.World.HasViewer)
        {
            var model = new BallModel();
            var renderer = ball.AddComponent<MeshRenderer>();
            renderer.Mesh = Shape();
            renderer.Material = new Material("lit") { MainTexture = model.cover };
            (renderer.CastsShadow, renderer.MovesInSteps, renderer.ContactShadow) = (true, true, 0.075f);
            ball.AddComponent(model);
        }
    }

    /// <summary>The streak behind a flying ball, and the path that reviews draw.</summary>
    public static void AddLines(Ball ball)
    {
        if (ball.World.HasViewer)
        {
            // A white ball crosses white pads and a pale pitch: only its streak can be told from both.
            var streak = Rgba.Hex(0xff5b38);
            ball.m_TrailRenderer = new SceneObject("Trail", ball.Object).AddComponent(new LineRenderer
            {
                Width = Radius * 2, StartColor = streak.WithAlpha(0), EndColor = streak.WithAlpha(0.8f), Enabled = false,
            });
            ball.m_LineRenderer = new SceneObject("Path", ball.Object).AddComponent(new LineRenderer
            {
                Width = Radius * 1.5f, StartColor = streak.WithAlpha(0.9f), EndColor = Rgba.Hex(0xffd23f).WithAlpha(0.9f),
            });
        }
    }

    protected override void OnEnabled() => CallLater(Refresh, 0, SecondsBetweenLooks);

    protected override void OnDisabled() => CancelCalls(Refresh);

    private void Refresh()
    {
        var overs = GamePlayController.Existing?.m_MatchInfo?.getOversWithCurrentBall() ?? 0;
        var now = (int)(Math.Clamp(overs / OversUntilWorn, 0, 1) * Steps);
        if (now != wear)
        {
            wear = now;
            PixelMap.Fill(cover, (column, row) => ColorAt(column, row, now / (float)Steps));
        }
    }

    /// <summary>The cover's own colour comes from the material: here are only light and dark.</summary>
    private static Rgba ColorAt(int column, int row, float wear)
    {
        var fromSeam = MathF.Abs(row - (Height / 2f));
        var leather = 0.97f - (0.05f * Grain.Blobs(column * 0.2f, row * 0.3f));
        leather -= wear * 0.42f * Grain.Step(0.45f, 0.75f, Grain.Cloudy((column * 0.06f) + 4, row * 0.08f, 4));
        leather -= wear * 0.35f * Grain.Step(0.86f, 0.95f, Grain.Blobs(column * 0.45f, row * 0.5f));
        var stitch = fromSeam is > 1.5f and < 7 && (column + (row / 2)) % 5 < 2;
        leather = fromSeam < 1 ? 0.42f : stitch ? 0.60f : fromSeam < 8 ? leather * 0.9f : leather;
        return Rgba.From(leather, leather, leather);
    }

    private static Mesh Shape()
    {
        const int rings = 10;
        var profile = new Vector2[rings + 1];
        for (var i = 0; i <= rings; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / rings);
            profile[i] = new Vector2(sin, cos) * Radius;
        }
        return Lathe.Turn("ball", profile, 14, _ => Rgba.White.WithAlpha(0.5f));
    }
}

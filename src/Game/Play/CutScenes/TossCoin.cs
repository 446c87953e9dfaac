using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;

namespace Sulvaret.Game;

/// <summary>The toss coin. It spins up from the referee's hand and flies towards the camera, showing the winning side.</summary>
public sealed class TossCoin : Component, IFrameStep
{
    /// <summary>Seconds from the throw until the result is clear.</summary>
    public const float Duration = 1.5f;

    private const float TimeInAir = 1.15f;
    private const float TimeInSight = 2.6f;
    private const int HalfTurns = 10;
    private const float Rise = 0.55f;

    // Larger than life, so that its face can be read.
    private const float Radius = 0.105f;
    private const float HalfThickness = 0.009f;
    private const int Sides = 72;
    private const int FaceSize = 256;

    private static readonly Vector3 Hand = new(0, 1.15f, 0.25f);
    private static readonly Vector3 End = new(0, 1.36f, -2.3f);

    private static readonly Rgba Metal = Rgba.Hex(0xe8b640);
    private static readonly Rgba Shade = Rgba.Hex(0x8a5f14);
    private static readonly Rgba Shine = Rgba.Hex(0xfff0b0);

    private MeshRenderer disc = null!;
    private double start;
    private bool isHeads;

    public static TossCoin Build(SceneObject cast) => new SceneObject("Coin", cast).AddComponent<TossCoin>();

    /// <summary>Throws the coin. It runs in real time, because a screen is open.</summary>
    public void Throw(bool isHeads)
    {
        (start, this.isHeads, disc.Enabled) = (World.Clock.RealTime, isHeads, true);
        Show(0);
    }

    void IFrameStep.FrameStep()
    {
        if (disc.Enabled)
        {
            Show((float)(World.Clock.RealTime - start));
        }
    }

    protected override void OnCreated()
    {
        disc = Object.AddComponent<MeshRenderer>();
        (disc.Mesh, disc.Material) = (Shape(), new Material("lit") { MainTexture = PaintFaces() });
        disc.Enabled = false;
    }

    private void Show(float seconds)
    {
        disc.Enabled = seconds < TimeInSight;
        var share = Math.Clamp(seconds / TimeInAir, 0, 1);
        var turned = (1 - ((1 - share) * (1 - share))) * (HalfTurns + (isHeads ? 0 : 1));
        var place = Vector3.Lerp(Hand, End, share) + new Vector3(0, 4 * share * (1 - share) * Rise, 0);
        Transform.Place(place, Turn.FromAngles(turned * 180, 0));
    }

    private Texture PaintFaces()
    {
        var faces = new Texture("coin", FaceSize * 2, FaceSize);
        World.Painter?.Paint(faces, canvas =>
        {
            canvas.Clear(Metal);
            PaintFace(canvas, "heads", 0);
            PaintFace(canvas, "tails", FaceSize);
        });
        return faces;
    }

    /// <summary>Embosses the button's icon into the metal, lit from the top left.</summary>
    private void PaintFace(ICanvas canvas, string icon, float left)
    {
        var image = World.Interface.Styles.Icon(icon);
        var scale = FaceSize / image.Box.Width;
        foreach (var (offset, color) in (ReadOnlySpan<(float, Rgba)>)[(2.5f, Shade), (-2.5f, Shine), (0, Rgba.Hex(0xc58c22))])
        {
            canvas.Push(new Vector2(left + offset, offset), scale: new Vector2(scale, scale));
            foreach (var layer in image.Layers)
            {
                canvas.Path(layer.Path, new Paint(color) { LineWidth = layer.Line });
            }
            canvas.Pop();
        }
    }

    /// <summary>Heads faces -z, towards the camera.</summary>
    private static Mesh Shape()
    {
        var mesh = new MeshDraft();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var middle = mesh.Count;
            Add(Vector2.Zero, side, new Vector3(0, 0, side));
            for (var i = 0; i <= Sides; i++)
            {
                Add(At(i), side, new Vector3(0, 0, side));
                if (i > 0)
                {
                    var last = mesh.Count - 1;
                    var (from, to) = side < 0 ? (last - 1, last) : (last, last - 1);
                    mesh.Triangle(middle, from, to);
                }
            }
        }
        for (var i = 0; i <= Sides; i++)
        {
            Add(At(i), -1, new Vector3(At(i), 0));
            Add(At(i), 1, new Vector3(At(i), 0));
            if (i > 0)
            {
                var last = mesh.Count - 1;
                mesh.Quad(last - 3, last - 2, last, last - 1);
            }
        }
        return mesh.ToMesh("coin");

        static Vector2 At(int corner)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Sides);
            return new Vector2(sin, cos);
        }

        void Add(Vector2 at, int side, Vector3 normal) => mesh.Add(new MeshVertex(
            new Vector3(at * Radius, side * HalfThickness), normal,
            new Vector3((at.X + (side < 0 ? 1 : 3)) / 4, (1 + (at.Y * side)) / 2, 0), Rgba.White.WithAlpha(0.8f), Rgba.White));
    }
}

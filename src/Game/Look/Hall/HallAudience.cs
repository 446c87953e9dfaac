using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The audience, in dim tiered rows behind the tables.</summary>
internal sealed class HallAudience : Component
{
    private const int Rows = 9;

    // The half-angle of the rows in degrees, and the number of segments per row.
    private const float HalfRound = 66;
    private const int Pieces = 36;

    // Rows are cut off this many metres from the centre so that they don't pass through the walls.
    private const float Wall = 14.8f;

    /// <summary>Evening wear.</summary>
    private static readonly int[] Clothes =
    [
        0x20242e, 0x2a3040, 0x3a3f4c, 0xe4e2de, 0x1b1f2a, 0x4a2c34, 0x30405c, 0x5c5f68,
        0xd0d4dc, 0x23304a, 0x6a5540, 0x2c2c30, 0x8c2f3a, 0x35506a, 0xb89a5a, 0x454a58,
    ];

    private readonly Mesh everybody = Seat(everyRow: 1);
    private readonly Mesh everySecondRow = Seat(everyRow: 2);
    private MeshRenderer seen = null!;

    /// <summary>Blurs the audience behind a close-up. A blurred audience skips every other row, which saves as much as drawing one table.</summary>
    /// <param name="by">The blur width as a fraction of a seat; 0 is sharp.</param>
    public void Blur(float by)
    {
        seen.Material!.Set("mood", new Vector4(0, 0, 0.5f, by));
        seen.Mesh = by > 0.1f ? everySecondRow : everybody;
    }

    protected override void OnCreated()
    {
        var shirts = new Texture("evening", Clothes.Length, 1) { HasMipmaps = false };
        PixelMap.Fill(shirts, static (column, _) => Rgba.Hex(Clothes[column]));
        var crowd = new Material("crowd INDOORS")
        {
            MainTexture = VenuePictures.Of(World.Resources, World.Painter!).Spectators, Blend = BlendMode.Premultiplied, Order = 20, WritesDepth = false, IsDoubleSided = true,
        };
        seen = Object.AddComponent(new MeshRenderer { Material = crowd.Set("shirts", shirts) });
        Blur(0);
    }

    private static Mesh Seat(int everyRow)
    {
        var mesh = new MeshDraft();
        for (var row = Rows - 1; row >= 0; row -= everyRow)
        {
            var (radius, height) = (14.0f + (row * 0.95f), 0.30f + (row * 0.36f));
            var light = Rgba.FromLinear(Vector3.Lerp(new(0.070f, 0.085f, 0.135f), new(0.032f, 0.044f, 0.085f), row / (Rows - 1f)) / 4, 0.93f);
            for (var i = 0; i <= Pieces; i++)
            {
                var heading = HalfRound * ((2f * i / Pieces) - 1);
                var at = (HallPlan.Centre - (HallPlan.Ahead(heading) * radius)) with { Y = height };
                var seat = heading * Frame.ToRadians * radius / CrowdPictures.SeatWidth;
                // Everyone is seated with their legs hidden by the row in front, so draw only the visible part.
                foreach (var share in (ReadOnlySpan<float>)[row == 0 ? 0 : 0.20f, 0.76f])
                {
                    mesh.Add(new MeshVertex(at + new Vector3(0, share * CrowdRows.PersonHeight, 0), Vector3.UnitY, new(seat + 200, 1 - share, 1000 + row), Rgba.White, light));
                }
                if (i > 0 && MathF.Abs(at.X) < Wall && MathF.Abs(mesh.Vertices[^4].Position.X) < Wall)
                {
                    var last = mesh.Count - 4;
                    mesh.Quad(last, last + 1, last + 3, last + 2);
                }
            }
        }
        return mesh.ToMesh("audience");
    }
}

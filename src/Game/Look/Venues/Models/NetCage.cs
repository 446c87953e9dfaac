/*
 * Encloses a strip in four box colliders and draws net and posts on three of its sides. Build
 * makes the colliders in any world, then calls Show only if there is a viewer. Both work from the
 * same constants, so the walls and their picture stay in line when a dimension changes.
 */
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>The practice nets: along both sides of the pitch, behind the striker and, further back, behind the bowler's run-up.</summary>
internal static class NetCage
{
    private const float HalfWidth = 2.1f;
    private const float Height = 3.4f;
    private const float Back = 13;
    private const float Front = -34;
    private const float Thickness = 0.1f;
    private const float PostSpacing = 4.7f;

    // The size of one texture tile, in metres.
    private const float TileSize = 0.4f;

    public static void Build(SceneObject parent)
    {
        var cage = new SceneObject("Nets", parent);
        var (middle, length) = ((Back + Front) / 2, Back - Front);
        // The ball recognises the nets by these names.
        AddWall("NetsCollider1", new Vector3(-HalfWidth, 0, middle), new Vector3(Thickness, Height, length));
        AddWall("NetsCollider2", new Vector3(HalfWidth, 0, middle), new Vector3(Thickness, Height, length));
        AddWall("NetsCollider3", new Vector3(0, 0, Back), new Vector3(HalfWidth * 2, Height, Thickness));
        AddWall("NetsCollider4", new Vector3(0, 0, Front), new Vector3(HalfWidth * 2, Height, Thickness));
        if (cage.World.HasViewer)
        {
            Show(cage);
        }

        void AddWall(string name, Vector3 foot, Vector3 size)
        {
            var wall = new SceneObject(name, cage);
            // The box is centred on its object, so half the height brings its lower edge to the
            // ground.
            wall.Position = foot + new Vector3(0, Height / 2, 0);
            wall.AddComponent(new BoxCollider { Size = size });
        }
    }

    private static void Show(SceneObject cage)
    {
        var (nets, posts) = (new Structure(), new Structure());
        var (cord, steel) = (new Coat(Rgba.White), new Coat(Rgba.Hex(0x2d3b38)));
        // In this order, neighbouring pairs give the -x side, the back and the +x side. The front
        // would need a fourth pair, from last to first.
        Vector3[] corners = [new(-HalfWidth, 0, Front), new(-HalfWidth, 0, Back), new(HalfWidth, 0, Back), new(HalfWidth, 0, Front)];
        // The end behind the bowler is not drawn: the cameras look through it.
        for (var side = 0; side < corners.Length - 1; side++)
        {
            var (from, to) = (corners[side], corners[side + 1]);
            var up = new Vector3(0, Height, 0);
            var length = Vector3.Distance(from, to);
            // Counting tiles by the metre keeps the squares equal on long and short sides: 47 /
            // 0.4 = 117.5 tiles along, 8.5 up.
            nets.Quad(from, from + up, to + up, to, cord, new Vector4(0, 0, length / TileSize, Height / TileSize));
            // The spacing is adjusted to whole gaps: 47 m gives 10 gaps and 11 posts, 4.2 m gives
            // 1 gap and 2 posts. The minimum of 1 prevents a division by zero below.
            var gaps = Math.Max(1, (int)MathF.Round(length / PostSpacing));
            for (var post = 0; post <= gaps; post++)
            {
                var foot = Vector3.Lerp(from, to, (float)post / gaps);
                posts.Box(foot + (up / 2), new Vector3(0.035f, Height / 2, 0.035f), 0, steel);
            }
            var rail = (to - from) / 2;
            // These are half sizes. The minimum gives the rail thickness across its direction, and
            // Abs is needed because the last side runs towards -z.
            posts.Box(((from + to) / 2) + up, new Vector3(MathF.Max(0.03f, MathF.Abs(rail.X)), 0.03f, MathF.Max(0.03f, MathF.Abs(rail.Z))), 0, steel);
        }
        Add("net", nets.ToMesh("nets"), new Material("lit")
        {
            MainTexture = cage.World.Resources.Shared("net", PaintNet), Blend = BlendMode.Alpha, WritesDepth = false, IsDoubleSided = true, Order = 8,
        });
        Add("posts", posts.ToMesh("net posts"), new Material("lit"));

        void Add(string name, Mesh mesh, Material material) =>
            new SceneObject(name, cage).AddComponent(new MeshRenderer { Mesh = mesh, Material = material });
    }

    /// <summary>A tile of knotted cord, eight squares wide.</summary>
    private static Texture PaintNet()
    {
        const int size = 128;
        const int mesh = 16;
        var texture = new Texture("net", size, size) { Repeats = true, IsSeenAtFlatAngles = true };
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                // 128 is a multiple of 16, so the pattern runs on unbroken between tiles. A square
                // measures 0.4 m / 8 = 5 cm.
                var isCord = x % mesh < 2 || y % mesh < 2;
                // Cord and holes differ only in alpha, so filtering brings no other colour into
                // the cord's edges.
                ReadOnlySpan<byte> pixel = [20, 32, 29, (byte)(isCord ? 230 : 0)];
                pixel.CopyTo(texture.Pixels.AsSpan(((y * size) + x) * 4));
            }
        }
        return texture;
    }
}

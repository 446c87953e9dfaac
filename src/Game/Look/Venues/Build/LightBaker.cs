using System.Runtime.CompilerServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Bakes lighting into the static geometry: sun and sky with their shadows, bounce light from the grass, and floodlights.</summary>
internal sealed class LightBaker
{
    public const int GroundPixels = 288;

    private const int RayCount = 64;
    private const float Reach = 160;

    private readonly VenueLook venue;
    private readonly VenueHour hour;
    private readonly TriangleTree tree;
    private readonly IReadOnlyList<Vector3> lamps;
    private readonly Vector3[] rays = new Vector3[RayCount];
    private readonly Vector3 fromGrass;

    public LightBaker(VenueLook venue, VenueHour hour, TriangleTree tree, IReadOnlyList<Vector3> lamps)
    {
        (this.venue, this.hour, this.tree, this.lamps) = (venue, hour, tree, lamps);
        fromGrass = ((venue.Grass * 0.34f) + new Vector3(0.088f))
            * ((hour.SunColor * (MathF.Max(0, hour.Sun.Y) * 0.85f)) + hour.SkyAt(Vector3.UnitY) + new Vector3(hour.Floodlight * 1.5f)) * 1.1f;
        for (var i = 0; i < RayCount; i++)
        {
            // A Fibonacci sphere: even steps in y, rotating by the golden angle.
            var y = 1 - (2 * (i + 0.5f) / RayCount);
            var (sin, cos) = MathF.SinCos(i * 2.399963f);
            rays[i] = new Vector3(MathF.Sqrt(1 - (y * y)) * cos, y, MathF.Sqrt(1 - (y * y)) * sin);
        }
        new Random(9).Shuffle(rays);
    }

    public void Bake(Mesh mesh)
    {
        var vertices = mesh.Vertices;
        PixelMap.ForEach(0, vertices.Length / 4, quad =>
        {
            var corners = vertices.AsSpan(quad * 4, 4);
            var middle = (corners[0].Position + corners[1].Position + corners[2].Position + corners[3].Position) / 4;
            foreach (ref var vertex in corners)
            {
                // Start slightly inside the face and in front of it, or its edges pick up shadow from neighbouring faces.
                var start = vertex.Position + ((middle - vertex.Position) * 0.04f) + (vertex.Normal * 0.06f);
                vertex.Light = Pack(LightAt(start with { Y = MathF.Max(0.05f, start.Y) }, vertex.Normal, 40), vertex.Light.A);
            }
        });
        mesh.Changed();
    }

    /// <summary>Spectators are brighter at the head than at the feet, and never as dark as the seats under a roof.</summary>
    public void BakeCrowd(Mesh crowd)
    {
        var vertices = crowd.Vertices;
        PixelMap.ForEach(0, vertices.Length, i =>
        {
            var isHead = vertices[i].Uv.Y < 0.5f;
            var chest = vertices[i].Position + new Vector3(0, 1.1f - (isHead ? CrowdRows.PersonHeight : 0), 0);
            var light = LightAt(chest, vertices[i].Normal, 32) * 1.1f;
            if (hour.HasSun)
            {
                var shade = hour.AmbientFrom(Vector3.UnitY);
                light += (shade * 0.42f) + (new Vector3(1.05f, 1, 0.9f) * (0.27f * hour.SunColor.X * hour.Sun.Y));
            }
            vertices[i].Light = Pack(light * (isHead ? 1.08f : 0.55f), vertices[i].Light.A);
        });
        crowd.Changed();
    }

    /// <summary>Bakes a top-down light map, with sky and floodlights in RGB and sun visibility in alpha.</summary>
    public void BakeGround(Texture texture, float extent)
    {
        PixelMap.Fill(texture, (column, row) =>
        {
            // Sample at knee height, or the cushions leave a dotted line of shadow.
            var place = new Vector3(
                (((column + 0.5f) / texture.Width) - 0.5f) * extent, 0.5f, (0.5f - ((row + 0.5f) / texture.Height)) * extent);
            var (light, count) = (Vector3.Zero, 0);
            for (var i = (column + row) % 2; i < RayCount; i += 4, count++)
            {
                var direction = Vector3.Normalize(Vector3.UnitY + (rays[i] * 0.99f));
                light += tree.IsBlocked(place, direction, Reach) ? (hour.Horizon * 0.16f) + (hour.SunColor * 0.07f) : hour.AmbientFrom(direction) * 1.2f;
            }
            var sun = SunAt(place, 12, 0.018f);
            light = (light / count) + FloodlightAt(place, Vector3.UnitY);
            if (hour.HasSun)
            {
                // Bounce light from the sunlit stands and grass.
                light += new Vector3(0.30f, 0.303f, 0.275f) * (MathF.Min(1, hour.SunColor.X * hour.Sun.Y) * (1 - (0.7f * sun)));
            }
            return Pack(light, (byte)(sun * 255));
        });
    }

    [MethodImpl(Grain.Hot)]
    private Vector3 LightAt(Vector3 place, Vector3 normal, int rayCount)
    {
        var light = Vector3.Zero;
        for (var i = 0; i < rayCount; i++)
        {
            var direction = Vector3.Normalize(normal + (rays[i] * 0.998f));
            light += direction.Y < 0
                ? tree.IsBlocked(place, direction, 60) ? fromGrass * 0.25f : fromGrass
                : tree.IsBlocked(place, direction, Reach)
                    ? (hour.Horizon * 0.20f) + (fromGrass * 0.62f) + new Vector3(0.05f * hour.Floodlight)
                    : hour.AmbientFrom(direction) * 1.25f;
        }
        light /= rayCount;
        var facing = Vector3.Dot(normal, hour.Sun);
        if (hour.HasSun && facing > 0)
        {
            light += hour.SunColor * (facing * SunAt(place, 8, 0.02f));
        }
        return light + FloodlightAt(place, normal);
    }

    /// <summary>The visible fraction of the sun's disc. The disc is enlarged so that soft shadows hide the coarse mesh.</summary>
    [MethodImpl(Grain.Hot)]
    private float SunAt(Vector3 place, int rayCount, float size)
    {
        if (!hour.HasSun)
        {
            return 0;
        }
        var free = 0;
        for (var i = 0; i < rayCount; i++)
        {
            free += tree.IsBlocked(place, Vector3.Normalize(hour.Sun + (rays[i * 5 % RayCount] * size)), 500) ? 0 : 1;
        }
        return free / (float)rayCount;
    }

    private Vector3 FloodlightAt(Vector3 place, Vector3 normal)
    {
        if (hour.Floodlight <= 0)
        {
            return Vector3.Zero;
        }
        var light = new Vector3(0.16f, 0.15f, 0.14f) * hour.Floodlight;
        var fromMiddle = new Vector2(place.X, place.Z).Length() / (GroundPlan.Rope + 4);
        foreach (var lamp in lamps)
        {
            var way = lamp - place;
            var distance = way.Length();
            var facing = Vector3.Dot(normal, way / distance);
            if (facing <= 0)
            {
                continue;
            }
            // The floodlights aim at the field, which must be the brightest area at night.
            var aim = 1 - (0.76f * Ease.Smooth(1, 1.25f, fromMiddle));
            aim *= 1 - (0.7f * Ease.Smooth(1.5f, 2.1f, fromMiddle));
            if (fromMiddle > 1 && normal.Y < 0.99f && tree.IsBlocked(place, way / distance, distance - 9))
            {
                aim *= 0.25f;
            }
            light += new Vector3(0.98f, 0.99f, 1) * (facing * aim * 0.90f * hour.Floodlight * MathF.Min(1.6f, MathF.Pow(100 / distance, 0.8f)));
        }
        return light;
    }

    /// <summary>Stores sqrt(light / 4), which allows values up to four times white. The shaders decode it.</summary>
    private static Rgba Pack(Vector3 light, byte alpha) => Rgba.FromLinear(light / 4) with { A = alpha };
}

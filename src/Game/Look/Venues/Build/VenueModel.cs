using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// A ground's meshes and their baked lighting. It belongs to no world until a match shows it, so the menus can build it in the background.
/// </summary>
internal sealed class VenueModel
{
    private const float GroundLightExtent = 200;

    private readonly VenueLook look;
    private readonly bool hasWhiteBall;
    private readonly TriangleTree tree;
    private readonly Mesh[] lit;
    private volatile bool isAwaited = true;

    /// <param name="hasWhiteBall">Determines the colour of the sight screens.</param>
    public VenueModel(VenueLook look, bool hasWhiteBall)
    {
        (this.look, this.hasWhiteBall) = (look, hasWhiteBall);
        var (solid, cutOut, crowd, roofLamps) = (new Structure(), new Structure(), new CrowdRows(), new List<Vector3>());
        var stands = new StandBuilder(look, solid, cutOut, crowd, roofLamps);
        foreach (var stand in look.Stands)
        {
            stands.Build(stand);
        }
        new BoundaryBuilder(look, solid, cutOut).Build(hasWhiteBall);
        var landmarks = new LandmarkBuilder(look, solid, cutOut, crowd);
        foreach (var mast in look.Masts)
        {
            landmarks.BuildMast(mast);
        }
        if (look.Pavilion is { } pavilion)
        {
            landmarks.BuildPavilion(pavilion);
        }
        Scoreboard = landmarks.BuildScoreboard();
        new FlagBuilder(look, cutOut).Build();
        var (houses, trees) = (new Structure(), new Structure());
        new TownBuilder(look, houses, trees).Build();
        Lamps = landmarks.Lamps;
        Glow = LampGlow.Build(Lamps, roofLamps);

        var stone = solid.ToMesh("stands");
        tree = new TriangleTree(stone);
        Stands = Sectors.Split(stone);
        Lattices = Sectors.Split(cutOut.ToMesh("lattices"));
        Houses = Sectors.Split(houses.ToMesh("houses"));
        Trees = Sectors.Split(trees.ToMesh("trees"));
        Crowd = Sectors.Split(crowd.ToMesh());
        lit = [.. Stands, .. Lattices, .. Houses, .. Trees, .. Crowd];
    }

    public Mesh[] Stands { get; }

    public Mesh[] Lattices { get; }

    public Mesh[] Houses { get; }

    public Mesh[] Trees { get; }

    public Mesh[] Crowd { get; }

    /// <summary>The glow around the lamps.</summary>
    public Mesh Glow { get; }

    public IReadOnlyList<Vector3> Lamps { get; }

    public (Vector3 Centre, Vector2 Half, float Heading) Scoreboard { get; }

    /// <summary>Set when the game is waiting for the bake, which may then use all cores.</summary>
    public bool IsAwaited
    {
        set => isAwaited = value;
    }

    /// <summary>The time of day that is currently baked in.</summary>
    public VenueHour? Hour { get; private set; }

    public Texture GroundLight { get; private set; } = null!;

    /// <summary>Bakes the lighting one mesh at a time, or loads it from the cache.</summary>
    public IEnumerable<Mesh> Light(World world, VenueHour hour)
    {
        if (Hour == hour)
        {
            yield break;
        }
        Hour = null;
        // The sight screens' meshes differ, so the light of one model doesn't fit the other.
        var kept = new KeptLight(world, $"{look.Name} {hour.Name}{(hasWhiteBall ? "" : " Test")}", hour);
        var ground = new Texture("ground light", LightBaker.GroundPixels, LightBaker.GroundPixels) { HasMipmaps = false };
        if (!kept.Read(ground, lit))
        {
            var baker = new LightBaker(look, hour, tree, Lamps);
            foreach (var part in lit)
            {
                PixelMap.IsBesideGame = !isAwaited;
                if (Array.IndexOf(Crowd, part) >= 0)
                {
                    baker.BakeCrowd(part);
                }
                else
                {
                    baker.Bake(part);
                }
                yield return part;
            }
            baker.BakeGround(ground, GroundLightExtent);
            kept.Write(ground, lit);
        }
        (GroundLight, Hour) = (ground, hour);
    }

    /// <summary>Applies this ground's lighting to a scene.</summary>
    public void ShineOn(GraphicsScene scene)
    {
        (scene.GroundLight, scene.GroundLightSize, scene.Lighting) = (GroundLight, GroundLightExtent, Hour!.ToLighting(Lamps));
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// All that stands round a field, as shapes with the light on them. It belongs to no world before a match shows it, so menus have
/// it made beside the game.
/// </summary>
internal sealed class VenueModel
{
    private const float GroundLightExtent = 200;

    private readonly VenueLook look;
    private readonly TriangleTree tree;
    private readonly Mesh[] lit;
    private volatile bool isAwaited = true;

    /// <param name="hasWhiteBall">Decides the colour of the sight screens.</param>
    public VenueModel(VenueLook look, bool hasWhiteBall)
    {
        this.look = look;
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

    /// <summary>The shine round the lamps.</summary>
    public Mesh Glow { get; }

    public IReadOnlyList<Vector3> Lamps { get; }

    public (Vector3 Centre, Vector2 Half, float Heading) Scoreboard { get; }

    /// <summary>Somebody waits for the light: it may take all cores.</summary>
    public bool IsAwaited
    {
        set => isAwaited = value;
    }

    /// <summary>The hour whose light lies on it.</summary>
    public VenueHour? Hour { get; private set; }

    public Texture GroundLight { get; private set; } = null!;

    /// <summary>Works out its light part by part, or takes it from the player's folder.</summary>
    public IEnumerable<Mesh> Light(World world, VenueHour hour)
    {
        if (Hour == hour)
        {
            yield break;
        }
        Hour = null;
        var kept = new KeptLight(world, $"{look.Name} {hour.Name}", hour);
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

    /// <summary>Gives a world the light of this ground and hour.</summary>
    public void ShineOn(GraphicsScene scene)
    {
        (scene.GroundLight, scene.GroundLightSize, scene.Lighting) = (GroundLight, GroundLightExtent, Hour!.ToLighting(Lamps));
    }
}

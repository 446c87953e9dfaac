using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Directs the hall's camera. It only cuts for a reason: to the player on sale, the speaker or the buyer. Rival bidders share one
/// shot, which is held while they keep bidding.
/// </summary>
internal sealed class HallCameras : Component, IFrameStep
{
    private const int MostTables = 3;

    // The player and price overlay covers the bottom quarter, so subjects sit above the centre. Fractions of the frame's height.
    private const float OverMiddle = 0.1f;
    private const float Strip = 0.27f;

    // A bidder counts as visible if his chest fills this fraction of the frame and there is room for his paddle.
    private const float SmallestChest = 0.055f;
    private const float Edge = 0.06f;

    private static readonly HallShot Wide = new(new(-3.9f, 3.55f, -5.6f), new(0.35f, 1.75f, 7.5f), 40);
    private static readonly HallShot Screen = new(new(-1.6f, 2.7f, 0.6f), new(0.1f, 3.5f, 11), 41);
    private static readonly HallShot Lectern = new(new(-3.1f, 1.9f, 3.6f), new(0, 2.18f, 9), 23);
    private static readonly HallShot Room = new(new(1.5f, 3.0f, 11.9f), new(0, 0.2f, 0), 52);

    // Camera positions for several tables: in front of the lectern, at both ends of the stage, and behind the auctioneer.
    private static readonly Vector3[] Eyes =
        [new(0.6f, 2.3f, 7.3f), new(-3.4f, 2.2f, 7.8f), new(3.4f, 2.2f, 7.8f), new(-7.6f, 2.1f, 9.4f), new(7.6f, 2.1f, 9.4f), new(1.5f, 2.9f, 11.9f), new(-1.5f, 2.9f, 11.9f)];

    // Degrees. Any wider and people look small and distorted.
    private const float Widest = 62;

    private AuctionHall hall = null!;
    private Camera camera = null!;
    private HallShot shot;

    // The tables that have bid, most recent last, and the tables that the current shot was framed for.
    private readonly List<int> bidders = [];
    private readonly List<int> framed = [];
    private bool isForBids;

    public void ShowWide() => Cut(Wide);

    /// <summary>Shows the player on sale, on the screen above the auctioneer.</summary>
    public void ShowScreen() => Cut(Screen);

    public void ShowAuctioneer() => Cut(Lectern);

    /// <summary>Shows all the tables.</summary>
    public void ShowRoom() => Cut(Room);

    public void ShowTable(int table) => Cut(HallShot.Of(table), table);

    public void ShowJoy(int table) => Cut(HallShot.Joy(table), table);

    /// <summary>Shows a bid. Only cuts if the bidder isn't in view, and then to a shot of him and his rivals.</summary>
    public void ShowBid(int table)
    {
        bidders.Remove(table);
        bidders.Add(table);
        if (isForBids && (framed.Contains(table) || Sees(table)))
        {
            return;
        }
        for (var most = MostTables; !Frame(most); most--)
        {
        }
        isForBids = true;
    }

    /// <summary>Cuts to the most recent bidders. Returns false if no camera can see them all.</summary>
    private bool Frame(int most)
    {
        framed.Clear();
        framed.AddRange(bidders.TakeLast(most));
        if (framed.Count == 1)
        {
            ShowTable(framed[0]);
            return true;
        }
        // Pick the camera in which the furthest bidder appears largest.
        var best = Eyes.Where(eye => framed.TrueForAll(table => HallShot.Shows(table, eye)))
            .Select(eye => HallShot.Of(eye, framed, camera.Aspect))
            .Where(static shot => shot.FieldOfView < Widest)
            .OrderBy(shot => MathF.Tan(shot.FieldOfView * MathF.PI / 360) * framed.Max(table => Vector3.Distance(shot.Eye, HallPlan.Seat(table, HallPlan.BidderSeat))))
            .Take(1).ToList();
        best.ForEach(shot => Cut(shot));
        return best.Count > 0;
    }

    /// <summary>Clears the bidders for the next sale.</summary>
    public void ForgetBids() => bidders.Clear();

    void IFrameStep.FrameStep() => Aim();

    public void Watch(AuctionHall hall)
    {
        this.hall = hall;
        camera = new SceneObject("Camera", Object).AddComponent(
            new Camera { NearPlane = 0.2f, FarPlane = 60, Clear = ClearMode.Color, ClearColor = Rgba.Hex(0x04060c) });
        ShowWide();
    }

    public void Cut(HallShot next, int near = -1)
    {
        (shot, isForBids, camera.FieldOfView) = (next, false, next.FieldOfView);
        Aim();
        hall.BlurAudience(0.16f * Ease.Smooth(46, 31, next.FieldOfView));
        // There are 25 people in the room, so only the featured table gets full detail and shadows.
        foreach (var table in hall.Tables.Values)
        {
            table.SetDetail(table.tableNum == near, table.tableNum == near ? 25 : next.FieldOfView * 0.22f);
        }
    }

    /// <summary>Aims the camera with a slight handheld drift.</summary>
    private void Aim()
    {
        var drift = (float)Math.Sin(World.Clock.Time * 0.21) * 0.012f;
        camera.Transform.Position = shot.Eye + (Vector3.Cross(Vector3.UnitY, shot.Target - shot.Eye) * drift);
        var height = 2 * MathF.Tan(shot.FieldOfView * MathF.PI / 360) * Vector3.Distance(shot.Eye, shot.Target);
        camera.Transform.LookAt(shot.Target - new Vector3(0, height * OverMiddle, 0));
    }

    private bool Sees(int table)
    {
        var chest = HallPlan.Seat(table, HallPlan.BidderSeat) + new Vector3(0, 1.2f, 0);
        var (low, high) = (camera.ToViewport(chest), camera.ToViewport(chest + new Vector3(0, 0.5f, 0)));
        return HallShot.Shows(table, camera.Transform.Position) && low.Z > 0 && low.X is > Edge and < 1 - Edge && low.Y > Strip && high.Y < 1 - Edge && high.Y - low.Y > SmallestChest;
    }
}

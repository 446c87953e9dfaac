using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// The auction hall and everyone in it. It makes no decisions: the caller gives orders to the auctioneer and the tables, and is
/// told here how they are progressing. A new order replaces the previous one, which then reports nothing. Everything runs on game
/// time, so it pauses and speeds up with the game. Speech is handled elsewhere.
/// </summary>
public sealed class AuctionHall : Component, IPhysicsStep
{
    // Watchdog timeout for an order, in seconds. The longest order takes half this.
    private const float Patience = 12;

    private readonly Dictionary<int, AuctionTable> tables = [];
    private HallArt? art;
    private float waited;

    /// <summary>Raised when the auctioneer's animation reaches an event.</summary>
    public event Action<Galvor.GalvorEvents>? AuctioneerReported;

    /// <summary>Raised when a team's bidder reaches an awaited animation event.</summary>
    public event Action<int, AuctionChar.AnimEventTag>? TableReported;

    public Galvor Galvor { get; private set; } = null!;

    /// <summary>Keyed by team ID.</summary>
    public IReadOnlyDictionary<int, AuctionTable> Tables => tables;

    /// <summary>Number of endings that the watchdog had to report. It should always be 0.</summary>
    public int LostEndings { get; private set; }

    internal HallCameras? Cameras { get; private set; }

    /// <param name="teams">Up to eight teams, seated from the left of the front row.</param>
    public static AuctionHall Open(IReadOnlyList<int> teams)
    {
        var hall = new SceneObject("Auction hall").AddComponent<AuctionHall>();
        hall.Furnish([.. teams.Select(static team => GameManager.Instance.GetTeamInfo(team)!)]);
        return hall;
    }

    /// <summary>Shows the auction's name on the screens while no one is on sale.</summary>
    public void ShowIdleBoards() => art?.ShowIdle();

    /// <summary>
    /// Shows the player on sale on the screens, in the kit of the club with the right to match, or otherwise of his country.
    /// </summary>
    public void ShowPlayer(AuctionManager.PlayerInAuction player)
    {
        Cameras?.ForgetBids();
        art?.ShowPlayer(player);
    }

    /// <param name="caption">Such as "BASE PRICE" or "SOLD".</param>
    /// <param name="amount">In lakhs; 0 hides the amount.</param>
    /// <param name="team">The bidding team, or -1 for none.</param>
    public void ShowPrice(string caption, int amount, int team = -1) =>
        art?.ShowPrice(caption, amount, team < 0 ? null : GameManager.Instance.GetTeamInfo(team));

    /// <summary>Stops everyone's animations, for example when a sale is skipped.</summary>
    public void Idle()
    {
        Galvor.Idle();
        foreach (var table in tables.Values)
        {
            table.ResetAllTriggers();
        }
    }

    void IPhysicsStep.PhysicsStep()
    {
        AuctionTable? late = null;
        foreach (var table in tables.Values)
        {
            late ??= table.IsAwaited ? table : null;
        }
        waited = late is null && !Galvor.IsAwaited ? 0 : waited + World.Clock.PhysicsStepLength;
        if (waited < Patience)
        {
            return;
        }
        waited = 0;
        LostEndings++;
        World.Log.Warning("Timed out waiting for {Who}", late is null ? "the auctioneer" : $"table {late.teamId}");
        if (late is null)
        {
            Galvor.EndNow();
        }
        else
        {
            late.EndNow();
        }
    }

    internal void BlurAudience(float by) => art?.BlurAudience(by);

    /// <summary>Restarts the watchdog when someone gets a new order or makes progress.</summary>
    internal void GoOn() => waited = 0;

    internal void Report(Galvor.GalvorEvents reached) => AuctioneerReported?.Invoke(reached);

    internal void Report(int team, AuctionChar.AnimEventTag reached)
    {
        if (reached == AuctionChar.AnimEventTag.BidRaised)
        {
            Galvor.TakeBid(tables[team].tableNum);
        }
        TableReported?.Invoke(team, reached);
    }

    private void Furnish(TeamInfo[] clubs)
    {
        if (World.Painter is not null)
        {
            art = Object.AddComponent<HallArt>();
            art.Build(clubs);
        }
        Galvor = Galvor.Enter(this);
        for (var i = 0; i < clubs.Length; i++)
        {
            tables.Add(clubs[i].m_TeamID, new AuctionTable(this, clubs[i], i));
        }
        if (World.HasViewer)
        {
            Cameras = Object.AddComponent<HallCameras>();
            Cameras.Watch(this);
        }
    }
}

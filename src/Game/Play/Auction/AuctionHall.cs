using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// The auction's hall with everybody in it. It decides nothing: whoever leads the sale gives orders to the auctioneer and the
/// tables, and hears from here how far they are. To each man his last order counts, and what it cut short reports no more.
/// All of it goes by game time, so it stands still and hurries with it. The voice is not the hall's.
/// </summary>
public sealed class AuctionHall : Component, IPhysicsStep
{
    // Seconds after which an ending that was ordered must have been reported; the longest takes half of it.
    private const float Patience = 12;

    private readonly Dictionary<int, AuctionTable> tables = [];
    private HallArt? art;
    private float waited;

    /// <summary>The auctioneer has got to an event of his motion.</summary>
    public event Action<Galvor.GalvorEvents>? AuctioneerReported;

    /// <summary>A team's bidder has got to where somebody waited for him.</summary>
    public event Action<int, AuctionChar.AnimEventTag>? TableReported;

    public Galvor Galvor { get; private set; } = null!;

    /// <summary>By team.</summary>
    public IReadOnlyDictionary<int, AuctionTable> Tables => tables;

    /// <summary>Endings that got lost and were reported here instead; in a sound auction there are none.</summary>
    public int LostEndings { get; private set; }

    internal HallCameras? Cameras { get; private set; }

    /// <param name="teams">A table for each, from the left of the front row; at most eight.</param>
    public static AuctionHall Open(IReadOnlyList<int> teams)
    {
        var hall = new SceneObject("Auction hall").AddComponent<AuctionHall>();
        hall.Furnish([.. teams.Select(static team => GameManager.Instance.GetTeamInfo(team)!)]);
        return hall;
    }

    /// <summary>Nobody is on sale: the screens show the auction's name.</summary>
    public void ShowIdleBoards() => art?.ShowIdle();

    /// <summary>Who is on sale stands on the screens, in the kit of the club that may match the price, or of his country.</summary>
    public void ShowPlayer(AuctionManager.PlayerInAuction player)
    {
        Cameras?.ForgetBids();
        art?.ShowPlayer(player);
    }

    /// <param name="caption">Such as "BASE PRICE" or "SOLD".</param>
    /// <param name="amount">In lakhs; 0 shows none.</param>
    /// <param name="team">Whose it is; -1: nobody's.</param>
    public void ShowPrice(string caption, int amount, int team = -1) =>
        art?.ShowPrice(caption, amount, team < 0 ? null : GameManager.Instance.GetTeamInfo(team));

    /// <summary>Cuts everybody short: a sale is skipped, or another room begins.</summary>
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
        World.Log.Warning("No one ended what {Who} was to do", late is null ? "the auctioneer" : $"table {late.teamId}");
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

    /// <summary>Somebody has a new order, or has got on with his last one.</summary>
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

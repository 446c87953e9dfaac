namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    private const int FewestFitHomeBowlers = 4;
    private const int FewestFitHomeMen = 8;
    private const int MostInjured = 3;
    private const int InjuryReasons = 4;

    /// <summary>Ids of the players whose return has yet to be announced.</summary>
    public IReadOnlyList<int> Recovered => auction_data.recoveredList;

    public PlayingEleven UserEleven => PlayingEleven.Of(GameManager.Instance.GetTeamInfo(UserTeam)!, League);

    public IReadOnlyList<InjuredPlayer> getInuredList() => auction_data.injuredList;

    /// <summary>True if he will miss at least the next match.</summary>
    public bool isPlayerInujred(int player) => auction_data.injuredList.Exists(injury => injury.playerId == player && injury.InjuredMatches > 0);

    /// <summary>May injure one of the eleven from the player's last match, if the club can spare him.</summary>
    /// <param name="lastEleven">Player IDs.</param>
    public void InjurePlayerRandomly(IEnumerable<int> lastEleven)
    {
        var men = lastEleven.Where(id => ContainsKey(id) && !isPlayerInujred(id)).ToList();
        if (men.Count == 0)
        {
            return;
        }
        var man = playerDB[men[World.Random.Range(0, men.Count)]];
        if (!CanSpare(man))
        {
            return;
        }
        var eleven = IDsOf(UserEleven);
        var full = FullStrength(eleven);
        auction_data.injuredList.Insert(0, new InjuredPlayer
        {
            playerId = man.UID,
            InjuredMatches = Math.Min((100 - man.fitness) / 10, 4) + 1,
            reason = World.Random.Range(0, InjuryReasons),
        });
        Reselect(full, eleven);
    }

    /// <summary>Takes one match off every injury, and recalls the players who have recovered.</summary>
    public void deductInjuredMatches()
    {
        var eleven = IDsOf(UserEleven);
        var full = FullStrength(eleven);
        auction_data.injuredList.ForEach(static injury => injury.InjuredMatches--);
        var recovered = auction_data.injuredList.FindAll(static injury => injury.InjuredMatches <= 0);
        if (recovered.Count > 0)
        {
            auction_data.injuredList.RemoveAll(recovered.Contains);
            auction_data.recoveredList.AddRange(recovered.Where(static injury => injury.isReported).Select(static injury => injury.playerId));
            Reselect(full, eleven);
        }
    }

    /// <summary>Marks all injuries and returns as announced.</summary>
    public void MarkInjuriesReported()
    {
        auction_data.injuredList.ForEach(static injury => injury.isReported = true);
        auction_data.recoveredList.Clear();
        saveData();
    }

    private bool CanSpare(PlayerInAuction man)
    {
        var fit = SquadOf(UserTeam).Where(own => !isPlayerInujred(own.UID)).ToList();
        var home = fit.Where(static own => !own.IsOverseas).ToList();
        if (man.IsKeeper ? fit.Count(static own => own.IsKeeper) <= 1
            : man.IsBowler && (fit.Count(static own => own.IsBowler) < SquadGaps.FewestBowlers
                || (!man.IsOverseas && home.Count(static own => own.IsBowler) < FewestFitHomeBowlers)
                || auction_data.injuredList.Count > MostInjured))
        {
            return false;
        }
        return man.IsOverseas || home.Count >= FewestFitHomeMen;
    }
}

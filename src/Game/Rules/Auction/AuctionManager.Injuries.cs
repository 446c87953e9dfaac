namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    private const int FewestFitHomeBowlers = 4;
    private const int FewestFitHomeMen = 8;
    private const int MostInjured = 3;
    private const int InjuryReasons = 4;

    public IReadOnlyList<InjuredPlayer> getInuredList() => auction_data.injuredList;

    /// <summary>He misses at least the next match.</summary>
    public bool isPlayerInujred(int player) => auction_data.injuredList.Exists(injury => injury.playerId == player && injury.InjuredMatches > 0);

    /// <summary>May injure one of the men who played the player's last match, if his club can spare him.</summary>
    /// <param name="lastEleven">By their ids.</param>
    public void InjurePlayerRandomly(IEnumerable<int> lastEleven)
    {
        var men = lastEleven.Where(id => ContainsKey(id) && !isPlayerInujred(id)).ToList();
        if (men.Count == 0)
        {
            return;
        }
        var man = playerDB[men[World.Random.Range(0, men.Count)]];
        if (CanSpare(man))
        {
            auction_data.injuredList.Insert(0, new InjuredPlayer
            {
                playerId = man.UID,
                InjuredMatches = Math.Min((100 - man.fitness) / 10, 4) + 1,
                reason = World.Random.Range(0, InjuryReasons),
            });
        }
    }

    /// <summary>A match is over. Whoever was to miss only this one was never missed.</summary>
    public void deductInjuredMatches()
    {
        auction_data.injuredList.ForEach(static injury => injury.InjuredMatches--);
        auction_data.injuredList.RemoveAll(static injury => injury.InjuredMatches <= 0);
    }

    /// <summary>An eleven of the player's, with somebody fit who does the same in the place of each injured man.</summary>
    internal int[] WithStandIns(int[] eleven)
    {
        var reserves = SquadOf(UserTeam).Where(man => !eleven.Contains(man.UID) && !isPlayerInujred(man.UID)).ToList();
        return [.. eleven.Select(id => isPlayerInujred(id) ? StandInFor(playerDB[id]) : id)];

        int StandInFor(PlayerInAuction hurt)
        {
            var best = reserves
                .OrderBy(man => man.IsKeeper == hurt.IsKeeper && man.IsBowler == hurt.IsBowler ? 0 : 1)
                .ThenBy(man => man.IsOverseas && !hurt.IsOverseas ? 1 : 0)
                .ThenByDescending(static man => man.Rating)
                .First();
            reserves.Remove(best);
            return best.UID;
        }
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

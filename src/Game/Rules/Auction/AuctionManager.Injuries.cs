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
        int[] before = [.. UserEleven.Eleven.Select(static player => player.ID)];
        var injury = new InjuredPlayer
        {
            playerId = man.UID,
            InjuredMatches = Math.Min((100 - man.fitness) / 10, 4) + 1,
            reason = World.Random.Range(0, InjuryReasons),
        };
        auction_data.injuredList.Insert(0, injury);
        // The change is saved with the eleven, so that each injury keeps its own stand-ins.
        var eleven = UserEleven;
        eleven.Take(WithStandIns(before));
        eleven.Remember();
        int[] after = [.. eleven.Eleven.Select(static player => player.ID)];
        (injury.leftOut, injury.standIns) = ([.. before.Except(after).OrderBy(id => id != man.UID)], [.. after.Except(before)]);
        foreach (var earlier in auction_data.injuredList.Skip(1))
        {
            // A stand-in has no place to return to, so his replacement covers for the player injured earlier.
            if (injury.leftOut.RemoveAll(earlier.standIns.Contains) > 0)
            {
                earlier.standIns.AddRange(injury.standIns);
            }
        }
    }

    /// <summary>Takes one match off every injury, and recalls the players who have recovered.</summary>
    public void deductInjuredMatches()
    {
        foreach (var injury in auction_data.injuredList.ToArray())
        {
            if (--injury.InjuredMatches > 0)
            {
                continue;
            }
            auction_data.injuredList.Remove(injury);
            foreach (var player in injury.leftOut ?? [injury.playerId])
            {
                // The overseas limit may keep this player or another out, until the next injured player returns.
                if (UserEleven.Recall(player, injury.standIns) is { } dropped && !injury.standIns.Contains(dropped)
                    && auction_data.injuredList.FirstOrDefault() is { leftOut: not null } other)
                {
                    other.leftOut.Add(dropped);
                    other.standIns.AddRange(injury.standIns);
                }
            }
            if (injury.isReported)
            {
                auction_data.recoveredList.Add(injury.playerId);
            }
        }
    }

    /// <summary>Marks all injuries and returns as announced.</summary>
    public void MarkInjuriesReported()
    {
        auction_data.injuredList.ForEach(static injury => injury.isReported = true);
        auction_data.recoveredList.Clear();
        saveData();
    }

    /// <summary>Replaces each injured member of the player's eleven with a fit reserve in the same role.</summary>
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

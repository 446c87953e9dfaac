namespace Sulvaret.Game;

// Stand-ins in the player's eleven. Each keeps a place in the batting order for its owner, who may be injured or rested.
public sealed partial class AuctionManager
{
    /// <summary>Gives injured players in a picked eleven their stand-ins. Earlier releases did that whenever they read the eleven.</summary>
    internal PlayingEleven ReplaceInjured(int[] picked)
    {
        var eleven = Reselect(picked, picked);
        saveData();
        return eleven;
    }

    private static int[] IDsOf(PlayingEleven eleven) => [.. eleven.Eleven.Select(static man => man.ID)];

    /// <summary>The player's eleven as it would be if everybody were fit.</summary>
    private int[] FullStrength(int[] current)
    {
        int[] eleven = [.. current];
        foreach (var injury in auction_data.injuredList)
        {
            foreach (var (i, owner) in (injury.leftOut ?? [injury.playerId]).Index().Where(left => !current.Contains(left.Item) && !eleven.Contains(left.Item)))
            {
                // If the player has dropped the stand-in, another one or the weakest player in the same role makes way.
                var standIn = eleven
                    .OrderBy(man => man == injury.standIns.ElementAtOrDefault(i) ? 0 : injury.standIns.Contains(man) ? 1 : 2)
                    .ThenBy(man => playerDB[man].category != playerDB[owner].category)
                    .ThenBy(man => playerDB[man].Rating)
                    .First();
                eleven[Array.IndexOf(eleven, standIn)] = owner;
            }
        }
        return eleven;
    }

    /// <summary>Picks the eleven again after an injury or a return. Everybody who is fit gets his own place, unless that breaks a rule.</summary>
    /// <param name="full">The eleven at full strength.</param>
    /// <param name="current">The eleven until now, in the same places.</param>
    private PlayingEleven Reselect(int[] full, int[] current)
    {
        var selection = PlayingEleven.UsualOf(GameManager.Instance.GetTeamInfo(UserTeam)!, League);
        var usual = IDsOf(selection);
        int[] wanted = [.. full.Zip(current, (owner, standIn) => isPlayerInujred(owner) ? standIn : owner)];
        var eleven = wanted;
        var gap = Array.FindIndex(wanted, isPlayerInujred);
        var isValid = gap >= 0 ? StandInsFor(playerDB[wanted[gap]]).Any(man => TryChange(gap, man.UID)) : selection.Take(wanted);
        if (!isValid)
        {
            // Start from the usual eleven, which is always valid, and bring in the others, best first.
            var newcomers = new Queue<int>(usual.Except(wanted));
            eleven = [.. wanted.Select(man => usual.Contains(man) ? man : newcomers.Dequeue())];
            selection.Take(eleven);
            foreach (var place in Enumerable.Range(0, wanted.Length).OrderByDescending(place => playerDB[wanted[place]].Rating))
            {
                TryChange(place, wanted[place]);
            }
        }
        selection.Remember();
        NoteStandIns(full, eleven);
        return selection;

        bool TryChange(int place, int man)
        {
            int[] changed = [.. eleven];
            changed[place] = man;
            if (!selection.Take(changed))
            {
                return false;
            }
            eleven = changed;
            return true;
        }

        // The most suitable first.
        IEnumerable<PlayerInAuction> StandInsFor(PlayerInAuction hurt) => SquadOf(UserTeam)
            .Where(man => !wanted.Contains(man.UID) && !isPlayerInujred(man.UID))
            .OrderBy(man => man.IsKeeper == hurt.IsKeeper && man.IsBowler == hurt.IsBowler ? 0 : 1)
            .ThenBy(man => man.IsOverseas && !hurt.IsOverseas ? 1 : 0)
            .ThenByDescending(static man => man.Rating);
    }

    private void NoteStandIns(int[] full, int[] eleven)
    {
        auction_data.injuredList.ForEach(static injury => (injury.leftOut, injury.standIns) = ([], []));
        foreach (var (owner, standIn) in full.Zip(eleven).Where(static place => place.First != place.Second))
        {
            // Rested players come back with the next one to recover.
            if ((auction_data.injuredList.Find(injury => injury.playerId == owner) ?? auction_data.injuredList.FirstOrDefault()) is { } injury)
            {
                injury.leftOut!.Add(owner);
                injury.standIns.Add(standIn);
            }
        }
    }
}

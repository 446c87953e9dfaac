namespace Sulvaret.Game;

// The two men in the middle, and the bowler. Their own records are in play; the sides' lists hold copies.
public sealed partial class MatchInfo
{
    /// <summary>The striker's place in <see cref="currentPlayingBatsmenStats"/>. A man who is out does not know; his partner does.</summary>
    public int StrikersSlot =>
        currentPlayingBatsmenStats[0].batStatus == BatsmanController.BattingStatus.kOnNonStrikerEnd
        || currentPlayingBatsmenStats[1].batStatus == BatsmanController.BattingStatus.kOnStrikerEnd ? 1 : 0;

    public BatsmanController.BatsmanStats Striker => currentPlayingBatsmenStats[StrikersSlot];

    public BatsmanController.BatsmanStats NonStriker => currentPlayingBatsmenStats[1 - StrikersSlot];

    /// <summary>Whoever is still in goes to the other end.</summary>
    public void ChangeStrike()
    {
        foreach (var batsman in currentPlayingBatsmenStats)
        {
            if (batsman.IsAtTheCrease)
            {
                batsman.SetStatus(batsman.batStatus == BatsmanController.BattingStatus.kOnStrikerEnd
                    ? BatsmanController.BattingStatus.kOnNonStrikerEnd
                    : BatsmanController.BattingStatus.kOnStrikerEnd);
            }
        }
    }

    /// <summary>Copies the figures of the men in the middle into the sides' lists.</summary>
    public void StoreFigures()
    {
        var batsmen = BattingSideBatsmenStats;
        foreach (var batsman in currentPlayingBatsmenStats)
        {
            var at = batsmen.FindIndex(record => record.ID == batsman.ID);
            if (at >= 0)
            {
                batsmen[at] = new BatsmanController.BatsmanStats(batsman);
            }
        }
        if (currentBowlerStats is { } bowler)
        {
            var bowlers = BowlingSideBowlerStats;
            var at = bowlers.FindIndex(record => record.ID == bowler.ID);
            if (at >= 0)
            {
                bowlers[at] = new BowlerController.BowlerStats(bowler);
            }
        }
    }

    /// <summary>Makes him the bowler of this over. His figures so far come from his side's list.</summary>
    /// <returns>Whether he belongs to the side in the field.</returns>
    public bool GiveBallTo(BowlerController.BowlerStats bowler)
    {
        if (BowlingSideBowlerStats.Find(record => record.ID == bowler.ID) is not { } saved)
        {
            return false;
        }
        bowler.ballsBowled = saved.ballsBowled;
        bowler.runsGiven = saved.runsGiven;
        bowler.wicketTaken = saved.wicketTaken;
        bowler.maidenOver = saved.maidenOver;
        bowler.wicketsInARow = saved.wicketsInARow;
        bowler.lastOverBowled = saved.lastOverBowled;
        bowler.continuesSpell = saved.continuesSpell;
        bowler.oversBowledInSpell = saved.oversBowledInSpell;
        bowler.boundariesInARow = 0;
        var isNewOver = saved.ballsBowled % 6 == 0;
        bowler.runsGivenInAnOver = isNewOver ? 0 : saved.runsGivenInAnOver;
        bowler.wicketsTakenInAnOver = isNewOver ? 0 : saved.wicketsTakenInAnOver;
        currentBowlerStats = bowler;
        lastSelectedBowlerID = bowler.ID;
        return true;
    }

    /// <summary>Who comes in after a wicket unless the player wants another; none when nobody is left.</summary>
    public PlayerDetails? NextBatsman
    {
        get
        {
            var side = BattingSidePlayers;
            var place = !gameManager.IsPlayerBatting ? CurrentInnings.TeamWickets + 1
                : UserBatsmenStats.Find(static record => record.batStatus == BatsmanController.BattingStatus.kYetToBat) is { } next
                    ? side.FindIndex(player => player.ID == next.ID)
                : -1;
            return place >= 0 && place < side.Count ? side[place] : null;
        }
    }

    /// <summary>Sends in the next man of the batting order: the computer's, or one whom no player is asked for.</summary>
    /// <returns>His slot; -1 when nobody is left.</returns>
    public int SendInNext()
    {
        if (gameManager.IsPlayerBatting)
        {
            return UserBatsmenStats.Find(record => record.batStatus == BatsmanController.BattingStatus.kYetToBat) is { } next
                ? SendIn(next.ID)
                : -1;
        }
        var place = CurrentInnings.TeamWickets + 1;
        isBatsmanSelected = true;
        return place < BattingSidePlayers.Count ? SendIn(BattingSidePlayers[place], place) : -1;
    }

    /// <summary>Sends in a man of the player's side, who moves up in its order.</summary>
    /// <returns>His slot; -1 for a stranger.</returns>
    public int SendIn(int playerID)
    {
        var at = userPlayerDetails.FindIndex(player => player.ID == playerID);
        if (at < 0)
        {
            return -1;
        }
        var slot = SendIn(userPlayerDetails[at], currentBattingOrderIndex);
        UpdateUserTeamBattingOrder(at);
        return slot;
    }

    /// <summary>A newcomer takes the place of the man who got out, at the end that the partner leaves free.</summary>
    private int SendIn(PlayerDetails player, int order)
    {
        var pair = currentPlayingBatsmenStats;
        var slot = pair[0].IsAtTheCrease && !pair[1].IsAtTheCrease ? 1 : 0;
        var batsman = pair[slot] = new BatsmanController.BatsmanStats { battingOrder = order };
        batsman.Take(player, IsTest);
        batsman.SetStatus(pair[1 - slot].batStatus switch
        {
            BatsmanController.BattingStatus.kOnStrikerEnd => BatsmanController.BattingStatus.kOnNonStrikerEnd,
            BatsmanController.BattingStatus.kOnNonStrikerEnd => BatsmanController.BattingStatus.kOnStrikerEnd,
            _ => (BatsmanController.BattingStatus)slot,
        });
        StoreFigures();
        return slot;
    }

    /// <summary>The first choice behind the stumps when this man bowls.</summary>
    internal static PlayerDetails KeeperAmong(List<PlayerDetails> players, int bowlerID)
    {
        var keeper = default(PlayerDetails);
        foreach (var player in players)
        {
            if (player.ID != bowlerID
                && player.WicketkeeperPriority > 0
                && (keeper.WicketkeeperPriority == 0 || player.WicketkeeperPriority < keeper.WicketkeeperPriority))
            {
                keeper = player;
            }
        }
        return keeper;
    }
}

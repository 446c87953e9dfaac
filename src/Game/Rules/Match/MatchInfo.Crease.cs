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
}

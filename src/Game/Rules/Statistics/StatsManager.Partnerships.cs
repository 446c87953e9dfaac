namespace Sulvaret.Game;

public sealed partial class StatsManager
{
    /// <summary>Slot w holds the partnership after w wickets.</summary>
    public partnerShipData[]? PartnershipDataFirstInning;
    public partnerShipData[]? PartnershipDataSecondInning;
    public partnerShipData[]? PartnershipDataThirdInning;
    public partnerShipData[]? PartnershipDataFourthInning;

    /// <summary>Wickets down when a partnership was last recorded.</summary>
    public int WicketTaken;

    /// <summary>Offered at the end of every fifth over.</summary>
    public bool canShowPartnership() => Match.CurrentInnings.TeamBallsFaced / 6 % 5 == 0;

    /// <summary>
    /// Records the current partnership. A batsman who has just been dismissed still counts, so the wicket ball and its runs go to the
    /// partnership that it ended.
    /// </summary>
    public void setPartnerShipData(BatsmanController.BatsmanStats? striker, BatsmanController.BatsmanStats? nonStriker)
    {
        if (striker is null || nonStriker is null || PartnershipsOf(Match.currentInningsIndex) is not { } partnerships)
        {
            return;
        }
        var wickets = Match.CurrentInnings.TeamWickets;
        var hasEnded = wickets > 0 && !(striker.IsAtTheCrease && nonStriker.IsAtTheCrease);
        var slot = hasEnded ? wickets - 1 : wickets;
        if (slot < partnerships.Length)
        {
            partnerships[slot] = Partnership(striker, nonStriker, partnerships[..slot]);
        }
    }

    private static partnerShipData Partnership(
        BatsmanController.BatsmanStats striker, BatsmanController.BatsmanStats nonStriker, partnerShipData[] earlier)
    {
        var (first, second) = striker.battingPosition < nonStriker.battingPosition ? (striker, nonStriker) : (nonStriker, striker);
        var (firstRuns, firstBalls) = Share(first);
        var (secondRuns, secondBalls) = Share(second);
        var extras = Match.CurrentInnings.Extras;
        foreach (var partnership in earlier)
        {
            extras -= partnership.partnershipExtras;
        }
        return new partnerShipData
        {
            firstPlayerName = first.name,
            firstPlayerIndex = first.battingPosition,
            firstPlayerRuns = firstRuns,
            firstPlayerBalls = firstBalls,
            secondPlayerName = second.name,
            secondPlayerIndex = second.battingPosition,
            secondPlayerRuns = secondRuns,
            secondPlayerBalls = secondBalls,
            partnershipRuns = firstRuns + secondRuns + extras,
            partnershipBalls = firstBalls + secondBalls,
            partnershipExtras = extras,
        };

        (int Runs, int Balls) Share(BatsmanController.BatsmanStats batsman)
        {
            var (runs, balls) = (batsman.runScored, batsman.ballFaced);
            foreach (var partnership in earlier)
            {
                if (partnership.firstPlayerName == batsman.name)
                {
                    runs -= partnership.firstPlayerRuns;
                    balls -= partnership.firstPlayerBalls;
                }
                else if (partnership.secondPlayerName == batsman.name)
                {
                    runs -= partnership.secondPlayerRuns;
                    balls -= partnership.secondPlayerBalls;
                }
            }
            return (runs, balls);
        }
    }

    /// <summary>The partnerships in an innings so far.</summary>
    internal IReadOnlyList<partnerShipData> StandsOf(int innings) =>
        [.. (PartnershipsOf(innings) ?? []).Where(static pair => pair.firstPlayerName.Length > 0 && pair.secondPlayerName.Length > 0)];

    internal partnerShipData[]? PartnershipsOf(int innings) => innings switch
    {
        0 => PartnershipDataFirstInning,
        1 => PartnershipDataSecondInning,
        2 => PartnershipDataThirdInning,
        _ => PartnershipDataFourthInning,
    };

    private void SetPartnerships(int innings, partnerShipData[] partnerships)
    {
        switch (innings)
        {
            case 0:
                PartnershipDataFirstInning = partnerships;
                break;
            case 1:
                PartnershipDataSecondInning = partnerships;
                break;
            case 2:
                PartnershipDataThirdInning = partnerships;
                break;
            default:
                PartnershipDataFourthInning = partnerships;
                break;
        }
    }

    /// <summary>A partnership. The batsman with the higher preferred position is listed first.</summary>
    public sealed class partnerShipData
    {
        public string firstPlayerName = "";
        public int firstPlayerIndex;
        public int firstPlayerRuns;
        public int firstPlayerBalls;
        public string secondPlayerName = "";
        public int secondPlayerIndex;
        public int secondPlayerRuns;
        public int secondPlayerBalls;
        public int partnershipRuns;
        public int partnershipBalls;
        public int partnershipExtras;
    }
}

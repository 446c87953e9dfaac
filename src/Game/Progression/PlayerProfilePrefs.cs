namespace Sulvaret.Game;

/// <summary>The older form of the saved career. Nothing writes it any more; <see cref="PlayerAnalytics"/> takes it over.</summary>
public sealed class PlayerProfilePrefs
{
    public int playerBatsmanLevel = 1;
    public int playerBowlerLevel = 1;
    public int playerFielderLevel = 1;
    public StatsManager.partnerShipData bestPartnershipRecord = new();
    public ProfileManager.bestBattingEffortData bestBattingEffortRecord = new();
    public ProfileManager.bestBallingFigureData bestBallingFigureRecord = new();
    public int fastestCenuryRecord;
    public int fastestFiftyRecord;
    public int longestSixDistance;
    public int numberOfMatchesPlayed;
    public int numberOfMatchesWon;
    public int totalRunsScored;
    public int totalRunsConceded;
    public int totalWicketsTaken;
    public int totalWicketsConceded;
    public int numberOfCentury;
    public int numberOfFifty;
    public int totalSixes;
    public int totalFours;
    public float iNumberOfSession;
    public int iNumberOfItemPurchase;
}

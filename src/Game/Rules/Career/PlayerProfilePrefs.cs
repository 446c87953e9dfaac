namespace Sulvaret.Game;

/// <summary>The old format of the saved career. It is no longer written; <see cref="PlayerAnalytics"/> imports it.</summary>
public sealed class PlayerProfilePrefs
{
    public static readonly SavedRecord<PlayerProfilePrefs> Record = new(RecordScope.Player);

    public List<bool> TournamentStatusData = [];
    public List<bool> TournamentPrerequisitesData = [];
    public int playerExperience;
    public int playerLevel;
    public int playerBatsmanLevel = 1;
    public int playerBowlerLevel = 1;
    public int playerFielderLevel = 1;
    public List<int> MatchGoalList = [];
    public List<int> TournamentGoalList = [];
    public List<int> MilestoneGoalList = [];
    public ProfileManager.PlayerGoalDetail?[] CurrentGoalsDetail = new ProfileManager.PlayerGoalDetail?[3];
    public bool isBeatenBestBattingEffortRecordTournament;
    public bool isBeatenBestBallingFigureRecordTournament;
    public StatsManager.partnerShipData bestPartnershipRecord = new();
    public bool isBeatenBestPartnershipRecord;
    public ProfileManager.bestBattingEffortData bestBattingEffortRecord = new();
    public bool isBeatenBestBattingEffortRecord;
    public ProfileManager.bestBallingFigureData bestBallingFigureRecord = new();
    public bool isBeatenBestBallingFigureRecord;
    public int fastestCenuryRecord;
    public bool isBeatenFastestCenuryRecord;
    public int fastestFiftyRecord;
    public int longestSixDistance;
    public bool isBeatenlongestSixDistance;
    public bool isFirstBallSix;
    public bool isFirstBallWicket;
    public int numberOfMatchesPlayed;
    public int numberOfMatchesWon;
    public int totalRunsScored;
    public int totalRunsConceded;
    public int totalWicketsTaken;
    public int totalWicketsConceded;
    public int numberOfCentury;
    public int numberOfFifty;
    public int battingAverage;
    public int ballingAverage;
    public int totalSixes;
    public int totalFours;
    public int highestInningTotal;
    public int highQuizScore;
    public float iTotalGoalsCompleted;
    public float iNumberOfSession;
    public int iNumberOfItemPurchase;
    public ProfileManager.PlayerGoalData currentMatchGoalData = new();
    public Defines.TournamentUnlockSequence currentGoalTournament;
}

namespace Sulvaret.Game;

/// <summary>The names under which events, their parameters and user properties are recorded.</summary>
public static class FirebaseCustomEvent
{
    public const string UP_Level = "Level";
    public const string UP_TotalGameplayTime = "Total_Gameplay_Time";

    public const string EVENT_Level_Complete = "Level_Complete";
    public const string EVENT_PlayerLevel = "Player_Level";
    public const string EVENT_Interstitial_Ads = "INTERSTITIAL_ADS";
    public const string EVENT_APP_LAUNCHES = "APP_LAUNCHES";
    public const string EVENT_Video_Ads_Match_Restart = "REWARD_VIDEO_MATCH_RESTART";

    public const string Perameter_TotalMatches = "Total_Matches_Played";
    public const string Perameter_Leveldata = "Level_data";
    public const string Perameter_AvgSessionPerDay = "Avg_Session_Per_Day";
    public const string Perameter_TimeTaken = "Time_Taken_In_Hours";

    /// <summary>The preference that counts the matches played.</summary>
    public const string RMS_NumOfMatches = "NumberOfMatches";
}

namespace Sulvaret.Game;

public static partial class Defines
{
    public enum LeaderboardID
    {
        Total_Matches_Won,
        Total_Runs_Scored,
        Total_Wickets_Taken,
        Total_Centuries,
        Total_Half_Centuries,
        Longest_Six,
        Total_Sixes,
    }

    public enum PlayerGoalType
    {
        Match_Goal,
        Milestone_Goal,
        Tournament_Goal,
        Game_Goal_Size,
    }
}

namespace Sulvaret.Game;

/// <summary>Parts of <see cref="PlayerProfilePrefs"/>.</summary>
public static class ProfileManager
{
    public sealed class bestBattingEffortData
    {
        public string Name = "";
        public int RunsScored;
        public int BallsFaced;
    }

    public sealed class bestBallingFigureData
    {
        public string Name = "";
        public int WicketsTaken;
        public int RunsGiven;
        public int BallsBowled;
        public float Economy;
    }

    public sealed class PlayerGoalDetail
    {
        public Defines.PlayerGoalType GoalType = Defines.PlayerGoalType.Game_Goal_Size;
        public int CurrentGoalIndex;
        public int CurrentGoalNumber;
        public DateTime GoalStartTime;
        public DateTime GoalEndTime;
        public bool isGoalCompleted;
        public bool isGoalRewardCollected;
    }

    public sealed class PlayerGoalData
    {
        public int maidenOvers;
        public int BatsmanBowled;
        public int BatsmanLBW;
        public int AllOutOver;
        public int Runs;
        public int Wickets;
    }
}

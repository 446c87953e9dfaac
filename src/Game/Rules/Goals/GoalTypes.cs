namespace Sulvaret.Game;

public enum GoalTypes
{
    MatchGoal,
    MilestoneGoal,
    /// <summary>While no cup can be played, another goal of a match.</summary>
    TournamentGoal,
}

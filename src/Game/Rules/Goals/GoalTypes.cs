namespace Sulvaret.Game;

public enum GoalTypes
{
    MatchGoal,
    MilestoneGoal,
    TournamentGoal,
}

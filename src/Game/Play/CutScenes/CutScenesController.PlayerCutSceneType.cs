namespace Sulvaret.Game;

public sealed partial class CutScenesController
{
    /// <summary>The role that a figure plays in a scene.</summary>
    public enum PlayerCutSceneType
    {
        BATSMAN_ON_STRIKE,
        BATSMAN_NON_STRIKER,
        FIELDER,
        BOWLER,
        KEEPER,
        BATIING_TEAM_MEMBER,
        UMPIRE,
        OTHER,
    }
}

namespace Sulvaret.Game;

public sealed partial class CutScenesController
{
    /// <summary>Whom a figure of a scene stands for.</summary>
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

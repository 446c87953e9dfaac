namespace Sulvaret.Game;

// Who else is on the ground.
public partial class Ball
{
    private static GameManager Session => GameManager.Instance;

    private static ReplayManager Replay => ReplayManager.Instance;

    private static bool IsReplay => Replay.isReplay;

    /// <summary>What decided this delivery: written while it is played, read when it is shown again.</summary>
    private static ReplayData Record => Replay.replayData;

    private static StatsManager Statistics => Session.statsManager;

    private static bool IsNets => Session.IsNets;

    private static bool IsTestMatch => Session.IsTestMatch;

    private static bool IsPlayerBatting => Session.IsPlayerBatting;

    private GamePlayController? match;

    private GamePlayController Match => match ??= GamePlayController.Instance;

    private BatsmanController Batsmen => Match.m_BatsmanController;

    private BowlerController Bowler => Match.m_BowlerController;

    private Vector3 StrikersStumps => Match.m_StumpAtBatsman.Transform.Position;

    /// <summary>A whole number from 0 to 99.</summary>
    private int Percent() => MathUtilities.getRandomFromRange(World.Random.Value, 0, 100);
}

namespace Sulvaret.Game;

/// <summary>Plays on without play: an estimate of runs, balls and wickets, spread over the men who would have played.</summary>
public static partial class CSimulator
{
    private static readonly WorldLocal<object> Cheat = new();

    /// <summary>A debug switch for the rest of a chase: 0 wins it, 1 loses it, 2 ties it; -1 leaves it to chance.</summary>
    public static int cheatType => (int)Cheat.GetOrCreate(static () => -1);

    public static void SetCheatType(int type) => Cheat.Value = type;

    /// <returns>Whether a session of a test match ended with it.</returns>
    public static bool Simulate(SimulationType iSimulationType)
    {
        var coordinator = GamePlayController.Instance;
        var match = coordinator.m_MatchInfo;
        var statistics = GameManager.Instance.statsManager;

        var stretch = IsTest ? EstimateTest(match, iSimulationType) : EstimateLimitedOvers(match, iSimulationType);
        if (!stretch.EndsInnings)
        {
            statistics.setWagonWheelDataBeforeSimulation(stretch.Balls, stretch.Runs);
        }
        var bowlers = coordinator.m_BowlerController.UpdateBowlerForSimulation(
            stretch.Runs, stretch.Balls, stretch.Wickets, stretch.EndsInnings);
        coordinator.m_BatsmanController.UpdateBatsmanForSimulation(stretch.Runs, stretch.Balls, stretch.Wickets, bowlers);
        if (!stretch.EndsInnings)
        {
            statistics.setWagonWheelDataAfterSimulation();
        }
        LoggerUtil.Log($"Simulated Run ... {stretch.Runs} / {stretch.Wickets}");
        LoggerUtil.Log($"overs {match.getTotalOversBowled()}");

        coordinator.m_BowlerController.ResetForSimulation();
        coordinator.isInningsCompleted |= stretch.EndsInnings;
        coordinator.m_BowlerController.NoteInningsEnd();
        if (!coordinator.isInningsCompleted)
        {
            coordinator.m_BowlerController.CallNextBowler();
        }
        var isNewSession = IsTest && match.CatchUpSessions();
        match.SaveInGameDataPrefs(false);
        statistics.SaveStatsPrefs();

        return isNewSession;
    }

    private static bool IsTest => GameManager.Instance.IsTestMatch;

    private static float Draw => World.Current.Random.Value;

    /// <summary>Whole balls for some overs, at least one; a hair over a whole ball is a rounding error, not another ball.</summary>
    private static int BallsOf(float overs) => Math.Max(1, (int)MathF.Ceiling((overs * 6) - 0.01f));

    /// <summary>What the skipped play comes to.</summary>
    private readonly record struct Stretch(int Runs, int Balls, int Wickets, bool EndsInnings);
}

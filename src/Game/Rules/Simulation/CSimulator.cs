namespace Sulvaret.Game;

/// <summary>Simulates skipped play. It estimates the runs, balls and wickets, then turns them into balls that are scored like any other.</summary>
public static partial class CSimulator
{
    private static readonly WorldLocal<object> Cheat = new();

    /// <summary>A debug switch for the rest of a chase: 0 wins it, 1 loses it, 2 ties it; -1 leaves it to chance.</summary>
    public static int cheatType => (int)Cheat.GetOrCreate(static () => -1);

    public static void SetCheatType(int type) => Cheat.Value = type;

    /// <summary>Skips part of the current innings. The caller decides what to show afterwards.</summary>
    /// <returns>True if a session of a Test match ended during the skip.</returns>
    public static bool Simulate(MatchInfo match, Scorer scorer, SimulationType iSimulationType)
    {
        if (match.Rain.State.isRainEffectActive)
        {
            match.Rain.StopRainEffect();
        }
        var session = match.sessionCount;
        var stretch = IsTest ? EstimateTest(match, iSimulationType) : EstimateLimitedOvers(match, iSimulationType);
        BallsOfStretch.Play(match, scorer, stretch);
        LoggerUtil.Log($"Simulated Run ... {stretch.Runs} / {stretch.Wickets}");
        LoggerUtil.Log($"overs {match.getTotalOversBowled()}");
        return match.sessionCount > session;
    }

    private static bool IsTest => GameManager.Instance.IsTestMatch;

    private static float Draw => World.Current.Random.Value;

    /// <summary>Converts overs to whole balls, rounding up but ignoring floating-point error. Returns at least 1.</summary>
    private static int BallsOf(float overs) => Math.Max(1, (int)MathF.Ceiling((overs * 6) - 0.01f));
}

namespace Sulvaret.Game;

/// <summary>
/// Drives a match from one stage to the next. Other classes only report what has ended; what follows is defined in one transition
/// table, the <see cref="Road"/>.
/// </summary>
public sealed partial class MatchFlow
{
    /// <summary>Tag for sequences that belong to the current ball and are stopped by a reset.</summary>
    internal const string Tag = "GamePlay";

    /// <summary>The shortest innings that has time-outs, in overs.</summary>
    private const int ShortestWithTimeOuts = 20;

    private readonly GamePlayController match;
    private readonly Step[] road;
    private (float SignalDelay, bool IsWithBowler) deadBall;
    private bool hasWipe;
    private string called = "";
    private bool isOtherBatsmanWanted;
    private (int Innings, int Over) lastTimeOut;

    /// <summary>The endings already reported in this turn.</summary>
    private readonly HashSet<Ending> reported = [];

    internal MatchFlow(GamePlayController match)
    {
        this.match = match;
        road = Road();
    }

    /// <summary>Identifies the current ball or replay. Endings from an earlier turn are ignored.</summary>
    public int Turn { get; private set; }

    /// <summary>True once no more runs can be scored off this turn's ball.</summary>
    internal bool IsBallDead => match.IsBallUnscored
        && (match.wasGameplayResetCalled || match.BallInPlay.IsBoundary || reported.Contains(Ending.BallDead));

    /// <summary>Reports an ending and runs the first matching row of the table. Each ball ending is handled only once per ball.</summary>
    public void Report(Ending ending)
    {
        if (ending is >= Ending.BallDead and <= Ending.BallLost && !reported.Add(ending))
        {
            return;
        }
        if (ending is Ending.BallDead or Ending.BallOver or Ending.WinningRunTaken)
        {
            // The last run may still be completed after the ball is dead.
            CallBall();
        }
        foreach (var step in road)
        {
            if (step.Ended == ending && step.When())
            {
                LoggerUtil.Log($"Turn {Turn}: {ending}");
                step.Next();
                return;
            }
        }
        match.World.Log.Error("No transition is defined for {Ending}", ending);
    }

    /// <param name="turn">The <see cref="Turn"/> in which the thing that ended was started.</param>
    public void Report(Ending ending, int turn)
    {
        if (turn == Turn)
        {
            Report(ending);
        }
    }

    /// <param name="delay">Real seconds, at the current time scale.</param>
    public void ReportLater(Ending ending, float delay)
    {
        var turn = Turn;
        match.World.Sequences.After(
            delay / MathF.Max(match.World.Clock.TimeScale, 0.01f),
            () => Report(ending, turn),
            Tag);
    }

    /// <summary>Reports a dead ball. The umpires signal any extras; otherwise play simply continues.</summary>
    /// <param name="signalDelay">Game seconds before the first signal.</param>
    internal void ReportDeadBall(float signalDelay, bool isWithBowler)
    {
        deadBall = (signalDelay, isWithBowler);
        CommentaryManager.Instance.OnBallDead();
        Report(Ending.BallDead);
    }

    /// <summary>The winning run ends the match at once, unless a catch may still cancel it.</summary>
    internal void WatchForWinningRun()
    {
        if (match.BallInPlay is { RunsRun: > 0, IsCatchOn: false, IsOut: false, IsRunOut: false } && IsTargetReached && !IsBallDead)
        {
            Report(Ending.WinningRunTaken);
        }
    }

    /// <summary>Starts a new turn, as everyone is reset.</summary>
    /// <param name="hasWipe">True to cover the transition to the next ball with the logo wipe.</param>
    internal void BeginTurn(bool hasWipe)
    {
        Turn++;
        this.hasWipe = hasWipe;
        waited = 0;
        reported.Clear();
        called = "";
    }

    /// <param name="When">The row's condition. It must have no side effects.</param>
    private readonly record struct Step(Ending Ended, Func<bool> When, Action Next);
}

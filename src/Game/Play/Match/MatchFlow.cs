namespace Sulvaret.Game;

/// <summary>
/// Leads a match from one thing to the next. Everybody else only reports what has ended; what follows stands in one table,
/// the <see cref="Road"/>.
/// </summary>
public sealed partial class MatchFlow
{
    /// <summary>Sequences that a reset stops, since they belong to the ball before it.</summary>
    internal const string Tag = "GamePlay";

    /// <summary>Overs of the shortest innings that is interrupted by time-outs.</summary>
    private const int ShortestWithTimeOuts = 20;

    private readonly GamePlayController match;
    private readonly Step[] road;
    private (float SignalDelay, bool IsWithBowler) deadBall;
    private bool hasWipe;
    private string called = "";
    private bool isOtherBatsmanWanted;
    private (int Innings, int Over) lastTimeOut;

    /// <summary>How the ball of this turn has ended so far.</summary>
    private readonly HashSet<Ending> reported = [];

    internal MatchFlow(GamePlayController match)
    {
        this.match = match;
        road = Road();
    }

    /// <summary>
    /// The number of the ball, or of its replay. What was begun under another number is over, and its end comes too late.
    /// </summary>
    public int Turn { get; private set; }

    /// <summary>Nobody can score any more off the ball of this turn.</summary>
    internal bool IsBallDead => match.IsBallUnscored
        && (match.wasGameplayResetCalled || match.BallInPlay.IsBoundary || reported.Contains(Ending.BallDead));

    /// <summary>Something has ended: goes on with the first row of the road that fits. A ball ends in each way only once.</summary>
    public void Report(Ending ending)
    {
        if (ending is >= Ending.BallDead and <= Ending.BallLost && !reported.Add(ending))
        {
            return;
        }
        if (ending is Ending.BallDead or Ending.BallOver or Ending.WinningRunTaken)
        {
            // The last run may still be finished after the ball is dead.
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
        match.World.Log.Error("Nothing follows {Ending}", ending);
    }

    /// <param name="turn">The <see cref="Turn"/> in which it began.</param>
    public void Report(Ending ending, int turn)
    {
        if (turn == Turn)
        {
            Report(ending);
        }
    }

    /// <param name="delay">Seconds of real time at the time scale that holds now.</param>
    public void ReportLater(Ending ending, float delay)
    {
        var turn = Turn;
        match.World.Sequences.After(
            delay / MathF.Max(match.World.Clock.TimeScale, 0.01f),
            () => Report(ending, turn),
            Tag);
    }

    /// <summary>Nobody can score any more. The umpires signal the ball's extras, or it goes on by itself when there are none.</summary>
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

    /// <summary>Everybody goes back to his place.</summary>
    /// <param name="hasWipe">The way to the next ball is covered with the logo.</param>
    internal void BeginTurn(bool hasWipe)
    {
        Turn++;
        this.hasWipe = hasWipe;
        waited = 0;
        reported.Clear();
        called = "";
    }

    /// <param name="When">Asked only, it changes nothing.</param>
    private readonly record struct Step(Ending Ended, Func<bool> When, Action Next);
}

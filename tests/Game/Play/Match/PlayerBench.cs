using System.Numerics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Match;

/// <summary>
/// A match in which the player bats by keyboard against deliveries that the test chooses. Between the balls a scripted player
/// answers the screens.
/// </summary>
internal sealed class PlayerBench : IDisposable
{
    private const float FrameTime = ScriptedMatch.FrameTime;
    private const int Patience = 60 * 120;
    private const int FramesOfPress = 2;
    private const int MostAttempts = 100;

    private readonly WorldEntry entry;
    private readonly List<Key> held = [];
    private int heldFor;

    /// <param name="hasViewer">Only a player who watches is offered a revive.</param>
    public PlayerBench(ulong seed = 1, bool hasViewer = false)
    {
        World = GameWorld.Create(new WorldOptions
        {
            Resources = GameBench.Resources, Seed = seed, FailsFast = true, HasViewer = hasViewer,
        });
        Seed = (int)seed;
        entry = World.Enter();
        ScriptedMatch.Play(true, static match => match.isMatchStarted, overs: 50);
        Match.m_MatchInfo.Rain.StopRainEffect();
        Match.Scorer.BallScored += Scored.Add;
        Match.Display.Called += call => Calls.Add(call.Words);
    }

    /// <summary>A shot that runs away to deep square leg for two.</summary>
    public static Key[] Glance => [Key.D2, Key.S, Key.Right, Key.Up];

    public static Key[] CoverDrive => [Key.D2, Key.S, Key.Left];

    public static Key[] LoftedDrive => [Key.D3, Key.S, Key.Down];

    public static Key[] Leave => [Key.F];

    public int Seed { get; }

    public World World { get; }

    public GamePlayController Match => World.Match();

    public MatchInfo Info => Match.m_MatchInfo;

    public BatsmanController Batsmen => Match.m_BatsmanController;

    public List<ScoredBall> Scored { get; } = [];

    /// <summary>The words shown during the last ball.</summary>
    public List<string> Calls { get; } = [];

    public string? Screen => World.Interface.Screens.Top?.Name;

    public bool CanRun => Batsmen.Display?.m_StartRunButton is { CanBePressed: true };

    /// <summary>A straight ball from a fast bowler.</summary>
    public static DeliveryBench.Delivery Fast(float x, float z) =>
        new(BowlerController.BowlerType.kFast, BowlerController.BowlingDeliveryType.kStraight, x, z, Movement: 0);

    /// <summary>An off-spinner's arm ball.</summary>
    public static DeliveryBench.Delivery Spin(float x, float z) =>
        new(BowlerController.BowlerType.kOffSpin, BowlerController.BowlingDeliveryType.kArm, x, z, Movement: 0);

    /// <summary>Turns the innings into a chase.</summary>
    public void Chase(int runsToWin, int wicketsDown = 0)
    {
        Info.currentInningsIndex = 1;
        (Info.inningsData[0].TotalRuns, Info.inningsData[0].teamId_Batting) = (100, Info.opponentTeam);
        (Info.CurrentInnings.TotalRuns, Info.CurrentInnings.TeamWickets, Info.CurrentInnings.teamId_Batting) = (101 - runsToWin, wicketsDown, Info.userTeam);
    }

    /// <summary>Plays on until the computer's bowler has a plan and is at his mark.</summary>
    public void AwaitBowler()
    {
        ScriptedMatch.PlayOn(static match => match is { Display.CanPause: true, IsBallUnscored: false, m_BowlerController.CanBowlAtOnce: true, m_CutScenesController.IsPlaying: false }
            && !match.World.Interface.Screens.IsAnythingOpen && !ReplayManager.Instance.isReplay);
        foreach (var key in (Key[])[Key.Space, Key.Enter, Key.Down, Key.S])
        {
            World.Input.ReleaseKey(key);
        }
        World.Input.ReleasePointer();
        Match.m_BowlerController.WaitForPlayer();
        PlayUntil(() => Match is { m_BowlerController.m_BowlerDeliveryState: BowlerController.BowlerDeliveryState.kStartBowling, transitionController.isTransitionShowed: false }
            && Batsmen.IsBatsmanReady());
    }

    /// <summary>Calls for the next ball and plays it with these keys; returns as the shot begins.</summary>
    /// <param name="delivery">The ball to bowl, with its line given for a right-hander.</param>
    /// <param name="early">Seconds before the perfect moment.</param>
    /// <param name="atMark">Runs while the bowler waits at his mark.</param>
    public void Face(DeliveryBench.Delivery delivery, Key[] stroke, float early = 0, Action? atMark = null)
    {
        BringOn(delivery.Bowler);
        AwaitBowler();
        atMark?.Invoke();
        Calls.Clear();
        var (bowler, ball) = (Match.m_BowlerController, Match.m_BallController);
        var isMirrored = Batsmen.m_BatsmanOnStrikeHandType == BatsmanController.BatsmanHand.kLeftHand;
        (bowler.m_CurrentDeliveryType, bowler.mf_SwingOrSpin, bowler.mf_SpeedBarFill) = (delivery.Kind, delivery.Movement * 3, delivery.Speed);
        Match.m_PitchCursor.Transform.Position = new Vector3(isMirrored ? -delivery.X : delivery.X, 0.01f, delivery.Z);
        Tap(Key.Space);
        PlayUntil(() => ball.mb_IsBallReleased);
        Tap([.. stroke.Where(static key => key is >= Key.D1 and <= Key.D3)]);
        PlayUntil(() => ball.SecondsToStriker <= Game.Ball.PlayersMoment + FrameTime + early);
        Tap([.. stroke.Select(key => !isMirrored ? key : key switch { Key.Left => Key.Right, Key.Right => Key.Left, _ => key })]);
    }

    /// <summary>Tries the first ball of a new match with one seed after another until the attempt succeeds.</summary>
    /// <param name="attempt">Plays and checks the ball; false if it did not turn out as the test needs it.</param>
    public static void UntilItHappens(Func<PlayerBench, bool> attempt, bool hasViewer = false)
    {
        for (ulong seed = 1; seed <= MostAttempts; seed++)
        {
            using var bench = new PlayerBench(seed, hasViewer);
            if (attempt(bench))
            {
                return;
            }
        }
        Assert.Fail($"It did not happen in {MostAttempts} matches.");
    }

    /// <summary>Pushes the ball to cover and calls the run late; how late differs from seed to seed.</summary>
    public void RiskASingle()
    {
        Face(Fast(-0.3f, 6), CoverDrive, early: -0.08f);
        var frames = 70 + (Seed * 17 % 70);
        PlayUntil(() => frames-- == 0);
        Tap(Key.Space);
    }

    /// <summary>Plays the ball in flight until it is scored, accepting whatever is asked on the way.</summary>
    public ScoredBall Finish(Action? eachFrame = null)
    {
        var before = Scored.Count;
        PlayUntil(() => Scored.Count > before, () =>
        {
            World.Interface.Screens.Answer?.Click();
            eachFrame?.Invoke();
        });
        return Scored[before];
    }

    /// <summary>Presses RUN whenever it is offered.</summary>
    public void RunBlindly()
    {
        if (CanRun && held.Count == 0)
        {
            Hold(Key.Space);
        }
    }

    /// <summary>Holds the key down for the next few frames.</summary>
    public void Hold(Key key)
    {
        World.Input.PressKey(key);
        held.Add(key);
        heldFor = 0;
    }

    public void Tap(params Key[] keys)
    {
        Array.ForEach(keys, Hold);
        PlayUntil(() => held.Count == 0);
    }

    public void PlayUntil(Func<bool> isThere, Action? eachFrame = null)
    {
        for (var frame = 0; !isThere(); frame++)
        {
            if (frame == Patience)
            {
                Assert.Fail(Match.Standstill());
            }
            eachFrame?.Invoke();
            Frame();
        }
    }

    public void Frame()
    {
        World.Frame(FrameTime);
        if (++heldFor == FramesOfPress)
        {
            held.ForEach(World.Input.ReleaseKey);
        }
        else if (heldFor > FramesOfPress)
        {
            held.Clear();
        }
    }

    public void Dispose()
    {
        entry.Dispose();
        World.Dispose();
    }

    private void BringOn(BowlerController.BowlerType kind)
    {
        AwaitBowler();
        var bowler = Match.m_BowlerController.m_BowlerStats;
        if ((bowler.type, bowler.bowlingHand) != (kind, BowlerController.BowlerArm.kRight))
        {
            (bowler.type, bowler.bowlingHand) = (kind, BowlerController.BowlerArm.kRight);
            Match.ResetGamePlayCycle(bUpdateScore: false, showTransition: false);
        }
    }
}

using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

/// <summary>Runs a match as fast as possible: the computer against itself or against a scripted player.</summary>
public sealed class SelfPlay
{
    // Frames can be long because nothing is drawn. The physics step is unaffected.
    private const float FrameTime = 0.04f;

    // A scripted player needs normal frames, because its timing is only as precise as the frame rate.
    private const float PlayersFrameTime = 1 / 60f;

    // Real seconds without a ball after which a match counts as stuck.
    private const double Patience = 120;

    private readonly World world;
    private readonly GamePlayController match;
    private readonly ScriptedPlayer? player;
    private double lastBall;

    private SelfPlay(World world, ScriptedPlayer? player)
    {
        this.world = world;
        this.player = player;
        match = GamePlayController.Instance;
        lastBall = world.Clock.RealTime;
        match.Scorer.BallScored += ball =>
        {
            lastBall = world.Clock.RealTime;
            BallScored?.Invoke(ball);
        };
    }

    public event Action<ScoredBall>? BallScored;

    public MatchInfo Match => match.m_MatchInfo;

    public int WatchdogResets => match.Flow.LostEndings;

    /// <summary>True if the match finished; false if it got stuck.</summary>
    public bool IsOver { get; private set; }

    /// <summary>How long the match would have taken in real time.</summary>
    public double Minutes => world.Clock.RealTime / 60;

    /// <summary>Loads the match, ready for its first frame.</summary>
    /// <param name="person">
    /// The habits of a scripted keyboard player for the first side; null lets the computer play both.
    /// </param>
    public static SelfPlay Start(World world, QuickMatch setUp, PlayerHabits? person = null)
    {
        using var entry = world.Enter();
        (setUp with { IsComputerOnly = person is null }).Start();
        while (GameManager.Instance.IsLoading)
        {
            world.Frame(FrameTime);
        }
        return new SelfPlay(world, person is null ? null : new ScriptedPlayer(world, InputDevice.Keyboard, person));
    }

    public void Finish()
    {
        using var entry = world.Enter();
        while (!IsOver && world.Clock.RealTime - lastBall < Patience)
        {
            player?.Act();
            world.Frame(player is null ? FrameTime : PlayersFrameTime);
            IsOver = match.m_CutScenesController.m_CurrentCutSceneID
                is CutScenesController.CutSceneID.KMatchEndPlayerGreet or CutScenesController.CutSceneID.KPresentation;
        }
    }

    /// <summary>Describes the match's current state, for diagnosing one that got stuck.</summary>
    public string Describe()
    {
        using var entry = world.Enter();
        return $"bowler {match.m_BowlerController.m_BowlerDeliveryState}, ball {match.m_BallController.m_CurrentBallState},"
            + $" scene {match.m_CutScenesController.m_CurrentCutSceneID}, wipe {match.transitionController.currentTransitionId},"
            + $" paused {match.mb_IsGamePaused}, replay {ReplayManager.Instance.isReplay} {ReplayManager.Instance.m_ReplayType},"
            + $" due {match.isReplayEnabled}, asked {world.Interface.Focus?.Object.Path ?? "nothing"}";
    }
}

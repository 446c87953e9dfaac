using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

/// <summary>Runs a match as fast as the processor allows: computer against computer, or against a scripted person.</summary>
public sealed class SelfPlay
{
    // Nobody looks, so frames are long; physics steps are as fine as ever.
    private const float FrameTime = 0.04f;

    // A person's timing is as fine as the frames of his screen.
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

    /// <summary>The match came to its end; otherwise it stood still for too long.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Minutes that the match has taken on the player's clock.</summary>
    public double Minutes => world.Clock.RealTime / 60;

    /// <summary>Loads the match, ready for its first frame.</summary>
    /// <param name="person">Plays the first side with the keyboard; without him the computer plays both.</param>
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

    /// <summary>Where everybody stands: the first thing to know of a match that stopped.</summary>
    public string Describe()
    {
        using var entry = world.Enter();
        return $"bowler {match.m_BowlerController.m_BowlerDeliveryState}, ball {match.m_BallController.m_CurrentBallState},"
            + $" scene {match.m_CutScenesController.m_CurrentCutSceneID}, wipe {match.transitionController.currentTransitionId},"
            + $" paused {match.mb_IsGamePaused}, replay {ReplayManager.Instance.isReplay} {ReplayManager.Instance.m_ReplayType},"
            + $" due {match.isReplayEnabled}, asked {world.Interface.Focus?.Object.Path ?? "nothing"}";
    }
}

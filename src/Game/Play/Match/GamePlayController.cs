namespace Sulvaret.Game;

/// <summary>
/// The match coordinator: it knows every actor and screen of the gameplay scene, drives their work each frame and each
/// physics step, and leads the match from ball to ball. It lives exactly as long as its scene.
/// </summary>
public sealed partial class GamePlayController : Component, IFrameStep, IPhysicsStep, IAfterFrameStep
{
    private static readonly WorldLocal<GamePlayController> Registered = new();

    public BatsmanController m_BatsmanController = null!;
    public BowlerController m_BowlerController = null!;
    public Ball m_BallController = null!;
    public KeeperController m_KeeperController = null!;
    public FieldingManager m_FieldingManager = null!;
    public Stumps m_StumpAtBatsman = null!;
    public Stumps m_StumpAtBowler = null!;
    public PitchCursor m_PitchCursor = null!;
    /// <summary>Cells of the pitch where the computer aims.</summary>
    public VirtualGridOverlay m_BowlerAIGridOverlay = null!;
    public SceneObject? m_GroundObject;
    /// <summary>The state of the match; none until the toss is settled.</summary>
    public MatchInfo m_MatchInfo
    {
        get;
        set => MatchInfo.Current = field = value;
    } = null!;
    public PresetFieldingArrangement objFieldingArrangement = null!;
    public FieldingArrangement fieldingArrangement = null!;
    public UmpireController m_UmpireController = null!;
    public RainController m_RainController = null!;
    public ReplayCameraController m_ReplayCameraController = null!;
    public CutScenesController m_CutScenesController = null!;
    public TransitionController transitionController = null!;
    public ShowInfoOnGround m_InfoOnGround = null!;
    public Stadium? m_Stadium;

    /// <summary>Holds the meters and buttons that the actors bind; none in a bench.</summary>
    public SceneObject? m_ControlPanel;

    /// <summary>The ball hit the stumps off a no-ball or free hit: worth a replay though nobody is out.</summary>
    public bool shouldPlayReplay;
    /// <summary>A replay follows this ball.</summary>
    public bool isReplayEnabled;
    public bool isMatchStarted;
    public bool mb_IsGamePaused;
    /// <summary>The batting camera looks from the batsman's end, which swaps left and right of the stick.</summary>
    public bool isInverseAxisEnabled;
    /// <summary>The player is looking round the field before the ball.</summary>
    public bool checkFieldEnabled;

    public GamePlayController()
    {
        Flow = new MatchFlow(this);
        Review = new PlayerReview(this);
        Haste = new Haste(this);
    }

    internal Haste Haste { get; }

    /// <summary>The review of an umpire's decision, while there is one.</summary>
    public PlayerReview Review { get; }

    /// <summary>Decides what comes next.</summary>
    public MatchFlow Flow { get; }

    public MatchDisplay Display { get; } = new();

    /// <summary>The coordinator of the match that is loaded; none, with a warning in the log, outside a match.</summary>
    public static GamePlayController Instance
    {
        get
        {
            if (Existing is { } present)
            {
                return present;
            }
            World.Current.Log.Warning("MonoSingleton not initialized yet!");
            return null!;
        }
    }

    /// <summary>The coordinator if a match is loaded.</summary>
    public static GamePlayController? Existing => Registered.Value is { IsDestroyed: false } present ? present : null;

    /// <summary>Takes the place of an earlier match. The scene's builder then gives it its actors.</summary>
    protected override void OnCreated()
    {
        Registered.Value = this;
        MatchInfo.Current = null;
        World.Interface.Screens.StandstillChanged += SetGamePaused;
        ReplayManager.Instance.ResetInstance();
    }

    protected override void OnStarted()
    {
        SoundManager.Instance.PlaySoundOfCrowd();
        m_BallController.ShowTrailRenderer(false);
    }

    protected override void OnDestroyed()
    {
        World.Interface.Screens.StandstillChanged -= SetGamePaused;
        World.Sequences.StopAll();
        isMatchStarted = false;
        if (Registered.Value == this)
        {
            MatchInfo.Current = null;
        }
    }
}

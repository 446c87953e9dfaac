namespace Sulvaret.Game;

/// <summary>
/// The match coordinator. It holds every actor and screen in the gameplay scene, ticks them each frame and physics step, and runs
/// the match from ball to ball. It lives exactly as long as its scene.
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
    /// <summary>The match state; null until the toss is decided.</summary>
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

    /// <summary>Holds the meters and buttons that the actors bind to; null in a benchmark.</summary>
    public SceneObject? m_ControlPanel;

    /// <summary>True if the ball hit the stumps on a no-ball or free hit, which earns a replay even though no one is out.</summary>
    public bool shouldPlayReplay;
    /// <summary>True if a replay follows this ball.</summary>
    public bool isReplayEnabled;
    public bool isMatchStarted;
    public bool mb_IsGamePaused;
    /// <summary>True if the batting camera looks from the batsman's end, which swaps the stick's left and right.</summary>
    public bool isInverseAxisEnabled;
    /// <summary>True while the player is looking round the field before the ball.</summary>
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

    /// <summary>The loaded match's coordinator. Outside a match it logs a warning and returns null.</summary>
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

    /// <summary>Replaces any earlier match. The scene builder then assigns the actors.</summary>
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

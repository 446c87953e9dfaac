namespace Sulvaret.Game;

/// <summary>
/// The match coordinator: finds every actor and screen of the gameplay scene for the others, ticks them and runs the
/// cycle of deliveries.
/// </summary>
public sealed partial class GamePlayController : Component
{
    private static readonly WorldLocal<GamePlayController> Registered = new();

    public BatsmanController m_BatsmanController = null!;
    public BowlerController m_BowlerController = null!;
    public Ball m_BallController = null!;
    public Stumps m_StumpAtBatsman = null!;
    public Stumps m_StumpAtBowler = null!;
    public PitchCursor m_PitchCursor = null!;
    public KeeperController m_KeeperController = null!;
    public FieldingManager m_FieldingManager = null!;
    public MatchInfo m_MatchInfo = null!;
    public PresetFieldingArrangement objFieldingArrangement = null!;
    /// <summary>None where it never rains.</summary>
    public RainController? m_RainController;

    public bool isInningsCompleted;
    public bool shouldPlayReplay;
    public bool isReplayEnabled;
    public bool wasGameplayResetCalled;

    /// <summary>None outside a match.</summary>
    public static GamePlayController Instance
    {
        get => Registered.Value!;
        private set => Registered.Value = value;
    }

    public void ShowScoreCard(UIScoreCard.ScoreCardEvent scoreCardEvent) => throw new NotImplementedException();
}

namespace Sulvaret.Game;

/// <summary>
/// The bowler: his delivery steps, run-up and release, the extras of the ball he bowls, and his work as a fielder
/// after it. His figures and the choice of the next bowler are in the files of those names.
/// </summary>
public sealed partial class BowlerController : FielderControllerBase
{
    /// <summary>Set by the match's reset and cleared 0.2 s later; events of an interrupted run-up are dropped meanwhile.</summary>
    public bool IsResetting;

    /// <summary>Wickets that end an innings: 10, or 2 in a super over.</summary>
    public int kNumberOfWicket = 10;

    public BowlerDeliveryState m_BowlerDeliveryState;

    public BowlingDeliveryType m_CurrentDeliveryType;

    public BowlerArmAndSide m_BowlerArmAndSide = BowlerArmAndSide.kRightArmOverTheWicket;

    /// <summary>The delivery steps are done and the run-up may start.</summary>
    public bool mb_IsBowlerReadyToBowl;

    /// <summary>The innings is being worked out, not played.</summary>
    public bool mb_IsSimulating;
}

using DeliveryType = Sulvaret.Game.BowlerController.BowlingDeliveryType;

namespace Sulvaret.Game;

// Ball and pitch wear in a Test: a new ball swings, an old one reverses, and a worn pitch takes spin.
public partial class Ball
{
    /// <summary>Overs.</summary>
    private const float BallLife = Defines.oversForEveryNewBall;

    private MatchInfo MatchState => Match.m_MatchInfo;

    /// <summary>1 for a new ball, down to 0 when the next one is due.</summary>
    private float Newness => (BallLife - MatchState.getOversWithCurrentBall()) / BallLife;

    /// <summary>The fraction of the bowler's swing that the ball's condition allows.</summary>
    public float getTestMatchBallSwingEffect()
    {
        var (least, most) = (MatchState.CurrentInnings.ballAtNewBallTaken / 6 / BallLife, MatchState.currentInningsIndex) switch
        {
            ( < 1, 0) => (0.3f, 1f),
            ( < 1, 1) => (0.3f, 0.85f),
            ( < 1, 2) => (0.3f, 0.8f),
            ( < 1, _) => (0.3f, 0.75f),
            ( < 2, _) => (0.3f, 0.7f),
            _ => (0.1f, 0.5f),
        };
        return float.Lerp(least, most, Math.Clamp(Newness, 0, 1));
    }

    public float getTestMatchBallReverseSwingEffect() => float.Lerp(1, 0.2f, Math.Clamp(Newness, 0, 1));

    public float getTestMatchBallSpinEffect()
    {
        var (least, most) = (MatchState.sessionCount / Defines.testSessionsInADay) switch
        {
            1 => (0.3f, 0.8f),
            2 => (0.5f, 0.85f),
            3 => (0.65f, 0.9f),
            4 => (0.8f, 1f),
            _ => (0.2f, 0.7f),
        };
        return float.Lerp(most, least, Math.Clamp(Newness, 0, 1));
    }

    private void ApplyWear(ref DeliveryFlight planned)
    {
        if (!IsTestMatch || IsNets)
        {
            return;
        }
        planned.Swing *= planned.Delivery == DeliveryType.kReverseSwing ? getTestMatchBallReverseSwingEffect() : getTestMatchBallSwingEffect();
        planned.Spin *= getTestMatchBallSpinEffect();
    }
}

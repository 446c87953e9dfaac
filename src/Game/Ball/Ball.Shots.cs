using AnimationIndex = Sulvaret.Game.BatsmanAnimationData.AnimationIndex;

namespace Sulvaret.Game;

// How a shot's moment compares with the ball's.
public partial class Ball
{
    /// <summary>The player has chosen his shot: it begins now, and its error is measured against the ball.</summary>
    public void ResolveBatsmanUserShot(AnimationIndex shotIndex)
    {
        if (m_CurrentShotIndex == AnimationIndex.kDuck)
        {
            return;
        }
        var shot = shotIndex.GetBalancedEquivalentIndex();
        mf_TotalTimeToReachBatsman = TimeToReach(Batsmen.OnStrikeBatsmanPosition.Z, Transform.Position);
        var early = mf_TotalTimeToReachBatsman - GameDataReader.Instance.GetBatsmanShotData((int)shot).perfectFrameTime;
        m_CurrentShotIndex = shot;
        if (shot is >= 0 and < AnimationIndex.kMaxShot)
        {
            Batsmen.ReachFor(shot, mf_BallPredictedPositionInAIGrid);
        }
        Batsmen.PlayBatsmanAnim(shot, early, isOnStrike: true);

        var clumsiness = Batsmen.CurrentDifficulty().BatTimingManipulation * HelmetEase();
        if (IsPlayerBatting)
        {
            clumsiness *= EquipmentTiming();
        }
        var error = clumsiness * (100 - World.Random.Range(Batsmen.GetBatsmanOnStrikeTechnique(), 100f));
        CalculateTimingMeterParameters(early >= 0 ? early + error : early - error);
    }

    /// <summary>The window that the contact judges the shot by.</summary>
    /// <param name="triggerTime">Seconds early; negative is late.</param>
    public void CalculateTimingMeterParameters(float triggerTime)
    {
        var window = mf_TotalTimeToReachBatsman;
        if (IsPlayerBatting && !IsNets)
        {
            window *= Batsmen.CurrentDifficulty().RangeReduction * HelmetEase() * EquipmentTiming();
        }
        else
        {
            window *= Batsmen.DifficultyOf("MEDIUM").RangeReduction;
        }
        // The time to the batsman is negative once the ball has passed him.
        window = MathF.Abs(window);
        mf_TimingMeterMaxValue = window;
        mf_TimingMeterMinValue = -window;
        mf_ShotTriggerTime = triggerTime;
    }

    private float HelmetEase() => !IsNets && Batsmen.IsHelmetView ? Defines.kHelmetCamEaseInDifficulty : 1;

    private static float EquipmentTiming()
    {
        var store = StoreTransactionHandler.Instance;
        return store.GetIAPItemAttribute(IAPType.Bats, IAPAttributes.BatTiming)
            * store.GetIAPItemAttribute(IAPType.Gloves, IAPAttributes.BatTiming);
    }
}

namespace Sulvaret.Game;

/// <summary>Chooses a take from the ball's height, the direction of the run and the time available.</summary>
public abstract partial class FielderControllerBase
{
    /// <summary>m/s.</summary>
    private const float FastestRun = 9;

    /// <summary>Seconds.</summary>
    private const float TooLateToCatch = 0.15f;

    /// <summary>The take for a fielder who reaches the meeting point before the ball; null if there is none for that height.</summary>
    protected GameDataReader.FielderAnimationData? ChooseWaitingTake(float height, float random)
    {
        var takes = RunningTakes.Current;
        var band = takes.FindBand(height);
        return band < 0 || takes[band].waitStraightAnimations.Count == 0
            ? null
            : Motion(MathUtilities.getRandomFromList(random, takes[band].waitStraightAnimations));
    }

    protected void PlanWaitingTake(GameDataReader.FielderAnimationData take, float angle)
    {
        waitingTake = TriggerOf(take.animId);
        mf_EarlyIntersectionAnimPerfectTime = take.perfectFrameTime;
        isAnimMirrored = angle < -kAngleRangeForStraightAnims;
        ChooseHand(take.handType, angle);
    }

    /// <summary>The take for a fielder who arrives with the ball; null if the table has none.</summary>
    /// <param name="angle">Degrees the fielder turned to start his run; left is negative.</param>
    /// <param name="isLongestFirst">If time is short, prefer the longest animation that fits rather than the first in the list.</param>
    protected GameDataReader.FielderAnimationData? ChooseRunningTake(
        in Ball.SimulatedBallData meeting, float angle, float random, float timeAvailable, bool isLongestFirst)
    {
        var takes = RunningTakes.Current;
        var band = takes.FindBand(meeting.pos.Y);
        if (band < 0)
        {
            return null;
        }
        var layout = takes[band];
        IReadOnlyList<int> choice;
        if (MathF.Abs(angle) >= kAngleRangeForBackAnims && layout.straightChaseAnimations.Count > 0)
        {
            choice = layout.straightChaseAnimations;
        }
        else if (MathF.Abs(angle) <= kAngleRangeForStraightAnims)
        {
            choice = mb_IsCatch ? layout.catchStraightAnimations : layout.pickStraightAnimations;
        }
        else
        {
            choice = mb_IsCatch ? layout.catchRightOrLeftAnimations : takes.GetSidePickUps(band, meeting, GroundDistanceTo(meeting.pos), timeAvailable);
            m_AnimatorController.SetBool("MirrorAnimation", angle < -kAngleRangeForStraightAnims);
        }
        if (choice.Count == 0)
        {
            return null;
        }
        var take = Motion(MathUtilities.getRandomFromList(random, choice));
        var run = MathUtilities.GetTimeTakenToTravel(Figure.Position, meeting.pos, mf_CurrentRunningSpeed, 0, 0);
        if (timeAvailable < take.perfectFrameTime + run)
        {
            take = FindFitting(choice, timeAvailable - run, isLongestFirst);
        }
        ChooseHand(take.handType, angle);
        isAnimMirrored = angle < -kAngleRangeForStraightAnims;
        return take;
    }

    protected void ChooseHand(int handType, float angle)
    {
        if (handType == (int)HandType.kRight)
        {
            m_HandType = angle < -kAngleRangeForStraightAnims ? HandType.kLeft : HandType.kRight;
        }
        else if (handType == (int)HandType.kBoth)
        {
            m_HandType = HandType.kBoth;
        }
    }

    internal static GameDataReader.FielderAnimationData Motion(int id) => GameDataReader.Instance.GetFielderAnimationData(id);

    private static GameDataReader.FielderAnimationData FindFitting(IReadOnlyList<int> choice, float time, bool isLongestFirst)
    {
        GameDataReader.FielderAnimationData? best = null;
        GameDataReader.FielderAnimationData? longest = null;
        foreach (var id in choice)
        {
            var motion = Motion(id);
            if (motion.perfectFrameTime <= time
                && (best is null || (isLongestFirst && motion.perfectFrameTime > best.perfectFrameTime)))
            {
                best = motion;
            }
            if (longest is null || motion.perfectFrameTime > longest.perfectFrameTime)
            {
                longest = motion;
            }
        }
        return best ?? (isLongestFirst ? longest! : Motion(choice[0]));
    }

    /// <summary>
    /// Seconds until the fielder can take the ball: when it arrives, or later if he is too far away. Being late rules out a
    /// catch, but a stationary ball can still be picked up.
    /// </summary>
    protected float FindTakeTime(float distance, GameDataReader.FielderAnimationData? take, float timeAvailable)
    {
        var earliest = FindEarliestTake(distance, take);
        if (earliest - timeAvailable > TooLateToCatch && mb_IsCatch)
        {
            mb_IsCatch = false;
            GamePlay.BallInPlay.IsCatchOn = false;
        }
        return MathF.Max(timeAvailable, earliest);
    }

    /// <summary>The minimum time for a take in seconds, including the run and the animation.</summary>
    internal static float FindEarliestTake(float distance, GameDataReader.FielderAnimationData? take) =>
        (MathF.Max(0, distance - (take?.distanceOffset ?? 0)) / FastestRun) + (take?.perfectFrameTime ?? 0);
}

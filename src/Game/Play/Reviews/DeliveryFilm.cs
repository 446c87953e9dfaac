using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>
/// The delivery under way, step by step: the ball, the striker's bat and how the men stood. A review judges what is on it and
/// shows it again without bowling the ball anew.
/// </summary>
internal sealed class DeliveryFilm(GamePlayController match)
{
    /// <summary>Seconds of the bowler's action before the release.</summary>
    private const float Action = 0.6f;

    // About three seconds of a ball on its way.
    private const int MostFrames = 450;

    private readonly Frame[] frames = new Frame[MostFrames];

    public int Count { get; private set; }

    /// <summary>Game seconds from one frame to the next.</summary>
    public float StepSeconds { get; private set; }

    /// <summary>The first frame in which the ball is out of the hand; negative before.</summary>
    public int ReleasedAt { get; private set; } = -1;

    /// <summary>The first frame after the bounce; negative for a full toss.</summary>
    public int BouncedAt { get; private set; } = -1;

    public ref readonly Frame this[int frame] => ref frames[frame];

    public void Clear()
    {
        Count = 0;
        ReleasedAt = BouncedAt = -1;
    }

    /// <summary>Once a physics step.</summary>
    public void Record()
    {
        var ball = match.m_BallController;
        if (Count == MostFrames || ReplayManager.Instance.isReplay || !(ball.mb_IsBallReleased || match.m_BowlerController.TimeToRelease < Action))
        {
            return;
        }
        if (ball.mb_IsBallReleased && ReleasedAt < 0)
        {
            ReleasedAt = Count;
        }
        if (ball.mb_HitGround && BouncedAt < 0)
        {
            BouncedAt = Count;
        }
        StepSeconds = match.World.Clock.PhysicsStepLength;
        var batsmen = match.m_BatsmanController;
        var bat = batsmen.StrikersBat;
        frames[Count++] = new Frame(
            ball.Transform.Position, new Pose(bat.Position, bat.Rotation),
            Posture.Of(batsmen.GetAnimatorController(isOnStrike: true)),
            Posture.Of(match.m_BowlerController.m_AnimatorController),
            Posture.Of(match.m_KeeperController.m_AnimatorController));
    }

    internal readonly record struct Frame(Vector3 Ball, Pose Bat, Posture Striker, Posture Bowler, Posture Keeper);

    /// <param name="Time">Shares of the state's clip.</param>
    internal readonly record struct Posture(Vector3 Position, Quaternion Rotation, AnimationState State, float Time)
    {
        public static Posture Of(Animator man) => new(man.Transform.Position, man.Transform.Rotation, man.State, man.NormalisedTime);
    }
}

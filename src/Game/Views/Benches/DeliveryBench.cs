using Sulvaret.Engine.Resources;
using DeliveryType = Sulvaret.Game.BowlerController.BowlingDeliveryType;

namespace Sulvaret.Game;

/// <summary>
/// Bowls a single delivery at a striker who plays a given shot, with a full field, so that the ball can be followed
/// step by step.
/// </summary>
public sealed class DeliveryBench : IDisposable
{
    private const float LongestBall = 12;
    private const int ResolveEvent = 2;
    private const int ReleaseEvent = 3;

    private readonly World world;

    public DeliveryBench(IResourceStore resources, ulong seed = 1)
    {
        world = GameWorld.Create(new WorldOptions { Resources = resources, Seed = seed, FailsFast = true });
        using var entry = world.Enter();
        new QuickMatch("INDIA", "AUSTRALIA", 20) { IsComputerOnly = true }.Start();
        while (GamePlayController.Existing is not { isMatchStarted: true } match || !match.m_BatsmanController.IsBatsmanReady())
        {
            world.Frame(Clock.StepAtFullScale);
        }
        // Switch to a human batting side, so that the striker only does what the bench says, and cancel the automatic
        // run-up.
        var session = GameManager.Instance;
        (session.isComputerOnly, session.isUserBatting) = (false, true);
        world.Sequences.StopAll();
    }

    public GamePlayController Match
    {
        get
        {
            using var entry = world.Enter();
            return GamePlayController.Instance;
        }
    }

    public Ball Ball => Match.m_BallController;

    /// <param name="X">Where the ball pitches, in metres from middle stump. The off side is negative.</param>
    /// <param name="Z">Metres from the middle of the pitch towards the striker, whose stumps are at 10.</param>
    /// <param name="Speed">How full the speed bar is, 0 to 1.</param>
    /// <param name="Movement">Swing or spin, -1 to 1.</param>
    public readonly record struct Delivery(
        BowlerController.BowlerType Bowler, DeliveryType Kind, float X, float Z, float Speed = 0.6f, float Movement = 0.5f)
    {
        public BowlerController.BowlerArm Arm { get; init; } = BowlerController.BowlerArm.kRight;

        public BowlerController.BowlingSide Side { get; init; } = BowlerController.BowlingSide.kOverTheWicket;

        public BatsmanController.BatsmanHand Striker { get; init; } = BatsmanController.BatsmanHand.kRightHand;
    }

    /// <summary>Releases the ball. <see cref="Steps"/> continues from there.</summary>
    public void Release(Delivery delivery)
    {
        using var entry = world.Enter();
        var batsmen = Match.m_BatsmanController;
        batsmen.m_BatsmanOnStrikeHandType = batsmen.GetOnStrikeBatsmanStats().battingHand = delivery.Striker;
        batsmen.SetModelScaleAndPosition();
        var bowler = Match.m_BowlerController;
        (bowler.m_BowlerStats.type, bowler.m_BowlerStats.bowlingHand, bowler.m_BowlerStats.bowlingSide) =
            (delivery.Bowler, delivery.Arm, delivery.Side);
        bowler.SetBowlingSide();
        Match.m_KeeperController.SetInitialPosition();
        bowler.m_CurrentDeliveryType = delivery.Kind;
        bowler.mf_SwingOrSpin = delivery.Movement * 3;
        bowler.mf_SpeedBarFill = delivery.Speed;
        Match.m_PitchCursor.Transform.Position = new Vector3(delivery.X, 0.01f, delivery.Z);
        bowler.OnBowlingEvent(ResolveEvent);
        bowler.OnBowlingEvent(ReleaseEvent);
    }

    /// <summary>Plays the ball to its end and yields after every physics step, with the game seconds since the release.</summary>
    /// <param name="shot">The shot to play; <c>kNone</c> leaves the ball.</param>
    /// <param name="early">How many seconds before the ideal moment the shot starts.</param>
    public IEnumerable<float> Steps(BatsmanAnimationData.AnimationIndex shot = BatsmanAnimationData.AnimationIndex.kNone, float early = 0)
    {
        var start = world.Clock.Time;
        var isPlayed = shot == BatsmanAnimationData.AnimationIndex.kNone;
        var number = Ball.DeliveryNumber;
        while (world.Clock.Time - start < LongestBall)
        {
            using (world.Enter())
            {
                if (!isPlayed && world.Clock.Time - start >= Ball.mf_TotalTimeToReachBatsman - Ball.PlayersMoment - early)
                {
                    isPlayed = true;
                    Match.m_BatsmanController.m_UserBattingShotIndex = shot.GetBalancedEquivalentIndex();
                    Ball.ResolveBatsmanUserShot(shot);
                }
                world.Frame(Clock.StepAtFullScale);
            }
            if (Ball.DeliveryNumber != number)
            {
                yield break;
            }
            yield return (float)(world.Clock.Time - start);
        }
    }

    public void Dispose() => world.Dispose();
}

using static Sulvaret.Game.BatsmanAnimationData;
using BatsmanHand = Sulvaret.Game.BatsmanController.BatsmanHand;
using BowlerType = Sulvaret.Game.BowlerController.BowlerType;
using BowlingSide = Sulvaret.Game.BowlerController.BowlingSide;
using DeliveryType = Sulvaret.Game.BowlerController.BowlingDeliveryType;

namespace Sulvaret.Game.Tests.Ball;

public sealed class DeliveryTests
{
    private static DeliveryBench.Delivery Straight(float x, float z) => new(BowlerType.kFast, DeliveryType.kStraight, x, z, Movement: 0);

    [Theory]
    [InlineData(AnimationIndex.kStraightDrive_Radical, 0, 6.5f, "bat")]
    // With no shot played, a full straight ball hits the stumps, a short one goes over them and a wide one goes past.
    [InlineData(AnimationIndex.kLeave_Radical, 0, 6.5f, "stumps or pad")]
    [InlineData(AnimationIndex.kLeave_Radical, -0.25f, 3, "nothing")]
    [InlineData(AnimationIndex.kLeave_Radical, -0.6f, 6, "nothing")]
    // A late swing at a straight ball is no better than none.
    [InlineData(AnimationIndex.kStraightDrive_Radical, 0, 6.5f, "stumps or pad", -0.3f)]
    public void A_ball_hits_whatever_is_in_its_path(AnimationIndex shot, float x, float z, string expected, float early = 0)
    {
        using var bench = new DeliveryBench(GameBench.Resources);
        bench.Release(Straight(x, z));
        var ball = bench.Ball;
        var touched = "nothing";
        foreach (var _ in bench.Steps(shot, early))
        {
            if (ball.mb_HitBat || ball.mb_HitPad || ball.mb_HitStumps || ball.mb_HitBody)
            {
                touched = ball.mb_HitBat ? "bat" : ball.mb_HitBody ? "body" : "stumps or pad";
                break;
            }
        }

        Assert.Equal(expected, touched);
    }

    /// <summary>With the pitch marker at its widest, a wide must cost one run, not five.</summary>
    [Theory]
    [InlineData(BowlerType.kFast, DeliveryType.kStraight, 0.85f, BatsmanHand.kRightHand, BowlingSide.kOverTheWicket)]
    [InlineData(BowlerType.kFast, DeliveryType.kOffCutter, 0.85f, BatsmanHand.kRightHand, BowlingSide.kOverTheWicket)]
    [InlineData(BowlerType.kMedium, DeliveryType.kLegCutter, -0.85f, BatsmanHand.kLeftHand, BowlingSide.kRoundTheWicket)]
    [InlineData(BowlerType.kOffSpin, DeliveryType.kOffSpin, 0.85f, BatsmanHand.kRightHand, BowlingSide.kOverTheWicket)]
    public void The_keeper_reaches_a_ball_aimed_as_wide_as_possible(
        BowlerType bowler, DeliveryType kind, float x, BatsmanHand striker, BowlingSide side)
    {
        const float longestDive = 2.3f;
        using var bench = new DeliveryBench(GameBench.Resources);
        bench.Release(new DeliveryBench.Delivery(bowler, kind, x, 2.5f, Movement: -1) { Striker = striker, Side = side });
        var (keeper, ball) = (bench.Match.m_KeeperController, bench.Ball);
        Assert.Contains(bench.Steps(), _ => keeper.mb_BallCaught);
        Assert.InRange(MathF.Abs(ball.Transform.Position.X - keeper.RootPosition.X), 0, longestDive);
        Assert.True(bench.Match.m_BowlerController is { mb_IsWideBall: true, mb_IsBye: false });
    }

    [Theory]
    [InlineData(BowlerType.kFast, DeliveryType.kOutSwinger)]
    [InlineData(BowlerType.kFast, DeliveryType.kStraight)]
    [InlineData(BowlerType.kMedium, DeliveryType.kSlow)]
    [InlineData(BowlerType.kOffSpin, DeliveryType.kOffSpin)]
    [InlineData(BowlerType.kLegSpin, DeliveryType.kGoogly)]
    public void The_ball_passes_the_batsman_at_the_predicted_time_and_place(BowlerType bowler, DeliveryType kind)
    {
        using var bench = new DeliveryBench(GameBench.Resources);
        bench.Release(new DeliveryBench.Delivery(bowler, kind, -0.6f, 5));
        var ball = bench.Ball;
        var (time, place) = (ball.mf_TotalTimeToReachBatsman, ball.mf_BallPredictedPositionInAIGrid);
        var stance = bench.Match.m_BatsmanController.OnStrikeBatsmanPosition.Z;
        foreach (var now in bench.Steps())
        {
            if (ball.Transform.Position.Z >= stance)
            {
                Assert.Equal(time, now, 0.02f);
                Assert.Equal(place.X, ball.Transform.Position.X, 0.05f);
                Assert.Equal(place.Y, ball.Transform.Position.Y, 0.06f);
                return;
            }
        }
        Assert.Fail("It never got there.");
    }

    [Fact]
    public void The_ball_follows_the_path_predicted_for_the_fielders()
    {
        using var bench = new DeliveryBench(GameBench.Resources);
        bench.Release(Straight(-0.5f, 6));
        var ball = bench.Ball;
        var contact = 0f;
        BallPath? path = null;
        foreach (var now in bench.Steps(AnimationIndex.kCoverDrive_Radical))
        {
            if (path is null && ball.mb_HitBat)
            {
                contact = now;
                var start = new BallPath.Start(
                    ball.m_PositionFV, ball.m_VelocityFV, new System.Numerics.Vector3(0, -9.81f, 0), Game.Ball.kBallRadius, 0.2f, HasLift: true);
                path = BallPath.Foresee(start, 0.0088f);
            }
            if (path is not null && now - contact > 0.2f)
            {
                var told = path.simulatedData.MinBy(sample => MathF.Abs(sample.time - (now - contact)));
                Assert.InRange((told.pos - ball.Transform.Position).Length(), 0, 0.6f);
                return;
            }
        }
        Assert.Fail("The ball was not hit.");
    }

    [Fact]
    public void No_run_is_called_while_the_ball_is_in_the_air_to_a_catcher()
    {
        using var bench = new DeliveryBench(GameBench.Resources);
        bench.Release(Straight(-0.1f, 6));
        var match = bench.Match;
        using var entered = match.World.Enter();
        foreach (var _ in bench.Steps(AnimationIndex.kLoftedShot_LegSide, early: 0.14f))
        {
            if (match.m_BatsmanController.mb_IsOut)
            {
                return;
            }
            Assert.False(match.m_BatsmanController.IsRunOn);
        }
        Assert.Fail("The ball was not caught.");
    }

    [Theory]
    // Seconds early, and whether the bat hits every ball.
    [InlineData(0.05f, true)]
    [InlineData(-0.05f, true)]
    [InlineData(-0.1f, false)]
    public void Roughly_good_timing_always_hits_the_ball_and_worse_timing_sometimes_misses(float early, bool findsAll)
    {
        const int balls = 6;
        var found = 0;
        for (var seed = 1ul; seed <= balls; seed++)
        {
            using var bench = new DeliveryBench(GameBench.Resources, seed);
            bench.Release(Straight(0, 6));
            var ball = bench.Ball;
            found += bench.Steps(AnimationIndex.kOnDrive_Radical, early).Any(_ => ball.mb_HitBat) ? 1 : 0;
        }
        Assert.Equal(findsAll, found == balls);
    }
}

using System.Numerics;
using static Sulvaret.Game.BowlerController;

namespace Sulvaret.Game.Tests.Reviews;

public sealed class RecordedBallTests
{
    /// <summary>From the pad onwards, the tracked path must match the same ball bowled with nothing in its way.</summary>
    [Theory]
    [InlineData(BowlerType.kFast, BowlingDeliveryType.kInSwinger)]
    [InlineData(BowlerType.kOffSpin, BowlingDeliveryType.kOffSpin)]
    public void Tracking_ends_where_the_ball_would_have_passed_the_stumps(BowlerType bowler, BowlingDeliveryType kind)
    {
        foreach (var x in (float[])[0, 0.1f, -0.1f, -0.2f, -0.3f, -0.4f])
        {
            var delivery = new DeliveryBench.Delivery(bowler, kind, x, 6.5f, Movement: 0.1f);
            using var played = new DeliveryBench(GameBench.Resources);
            played.Release(delivery);
            ReviewEvidence? evidence = null;
            foreach (var _ in played.Steps(BatsmanAnimationData.AnimationIndex.kLeave_Radical))
            {
                evidence ??= played.Match.Review.Evidence is { IsLegBefore: true } made ? made : null;
            }
            if (evidence is null)
            {
                continue;
            }
            using var alone = new DeliveryBench(GameBench.Resources);
            alone.Match.m_BatsmanController.HideBatsmanOnStrike();
            alone.Match.m_StumpAtBatsman.Object.SetActive(false);
            alone.Release(delivery);
            var end = evidence.Path[^1];
            var (last, passed) = (Vector3.Zero, Vector3.Zero);
            foreach (var _ in alone.Steps())
            {
                var place = alone.Ball.Transform.Position;
                if (passed == default && place.Z >= end.Z)
                {
                    passed = Vector3.Lerp(last, place, (end.Z - last.Z) / (place.Z - last.Z));
                }
                last = place;
            }
            Assert.True(Vector3.Distance(end, passed) < 0.02f, $"tracked to {end}, went to {passed}");
            return;
        }
        Assert.Fail("No ball hit the pad");
    }
}

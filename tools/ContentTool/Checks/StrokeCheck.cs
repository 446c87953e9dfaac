using AnimationIndex = Sulvaret.Game.BatsmanAnimationData.AnimationIndex;
using BowlerType = Sulvaret.Game.BowlerController.BowlerType;

namespace Sulvaret.ContentTool;

/// <summary>
/// Plays every shot, well timed, at real deliveries through its zone and checks that the ball hits the bat first. The
/// tables are generated from balls that fly level, which never rise into the front pad.
/// </summary>
internal sealed class StrokeCheck : IContentCheck
{
    private const float LongestFlight = 1.5f;

    private static readonly float[] Lines = [-0.65f, -0.5f, -0.4f, -0.3f, -0.2f, -0.1f, 0, 0.1f, 0.2f, 0.3f];
    private static readonly float[] Lengths = [0, 3, 5, 6, 7, 7.8f];

    public void Run(ContentReport report)
    {
        var shots = Shot.ReadAll(report.Resources).Where(shot => shot.IsPlayed).ToList();
        var balls =
            from bowler in new[] { BowlerType.kFast, BowlerType.kOffSpin }
            from line in Lines
            from length in Lengths
            select new DeliveryBench.Delivery(bowler, BowlerController.BowlingDeliveryType.kStraight, line, length);
        var faults = balls
            .AsParallel().AsOrdered()
            .Select(ball => (Ball: ball, Place: PlaceAtStriker(report.Resources, ball)))
            .SelectMany(passing => shots.Where(shot => shot.Suits(passing.Place.X, passing.Place.Y)).Select(shot => (shot, passing.Ball)))
            .Select(pair => (pair.shot, pair.Ball, Touched: FirstTouched(report.Resources, pair.Ball, (AnimationIndex)pair.shot.Index)))
            .Where(met => met.Touched != "bat")
            .GroupBy(met => met.shot.Index);
        foreach (var fault in faults)
        {
            var (shot, ball, touched) = fault.First();
            report.FaultInFile("Design/shots", FormattableString.Invariant(
                $"{(AnimationIndex)shot.Index}: {ball.Bowler} pitching at x {ball.X}, z {ball.Z} meets {touched} instead of the bat ({fault.Count()} such balls)"));
        }
    }

    private static Vector3 PlaceAtStriker(IResourceStore resources, DeliveryBench.Delivery ball)
    {
        using var bench = new DeliveryBench(resources);
        bench.Release(ball);
        return bench.Ball.mf_BallPredictedPositionInAIGrid;
    }

    private static string FirstTouched(IResourceStore resources, DeliveryBench.Delivery delivery, AnimationIndex shot)
    {
        using var bench = new DeliveryBench(resources);
        bench.Release(delivery);
        var ball = bench.Ball;
        foreach (var time in bench.Steps(shot))
        {
            if (ball.mb_HitBat)
            {
                return "bat";
            }
            if (ball.mb_HitPad || ball.mb_HitBody)
            {
                return ball.mb_HitPad ? "a pad" : "the body";
            }
            if (time > LongestFlight)
            {
                break;
            }
        }
        return "nothing";
    }
}

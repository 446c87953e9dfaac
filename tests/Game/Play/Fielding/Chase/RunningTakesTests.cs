using System.Numerics;
using static Sulvaret.Game.FielderController.AnimationIndex;
using Sample = Sulvaret.Game.Ball.SimulatedBallData;

namespace Sulvaret.Game.Tests.Fielding;

public sealed class RunningTakesTests
{
    [Fact]
    public void A_fielder_dives_only_for_a_fast_ball_that_would_beat_him()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var takes = new[]
        {
            // The slow ball comes first, to check that it doesn't affect the choices after it.
            (Speed: 5, Deep: 55, Late: 0.4f, Throws: false),
            (Speed: 18, Deep: 55, Late: 0.1f, Throws: false),
            (Speed: 18, Deep: 55, Late: 0.4f, Throws: true),
            (Speed: 18, Deep: 25, Late: 0.4f, Throws: true),
        };
        foreach (var (speed, deep, late, throws) in takes)
        {
            const float Distance = 16;
            var meeting = new Sample(new Vector3(deep, 0.05f, 0), new Vector3(speed, 0, 0), 2);
            var onFeet = FielderControllerBase.FindEarliestTake(Distance, FielderControllerBase.Motion((int)kPickKneeRight));
            var choice = RunningTakes.Current.GetSidePickUps(
                RunningTakes.Current.FindBand(meeting.pos.Y), meeting, Distance, onFeet - late);
            Assert.Equal(throws, choice.Contains((int)kRunDivePickThrowRightDirection));
        }
    }
}

using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;
using Sulvaret.Game.Tests.Match;
using Sulvaret.Game.Tests.Reviews;

namespace Sulvaret.Game.Tests.Screens;

public sealed class ReviewScreenTests
{
    private const float FrameTime = 0.04f;

    [Fact]
    public void The_player_can_take_a_review_and_step_through_it_by_keyboard()
    {
        using var world = GameBench.Make(seed: 2);
        var review = OpenOffer(world);
        using var entered = world.Enter();

        // The player may still be pressing the key that played the shot.
        Press(world, Key.Space);
        Assert.Equal(ReviewStage.Offer, review.Stage);
        Wait(world, 0.7f);
        Press(world, Key.Escape);
        Assert.Equal(ReviewStage.Offer, review.Stage);

        var seen = new List<ReviewStage>();
        for (var key = Key.R; review.IsUnderWay && seen.Count < 10; key = Key.Space)
        {
            Press(world, key);
            seen.Add(review.Stage);
        }
        Assert.Equal(
            [ReviewStage.QuickReplay, ReviewStage.Edge, ReviewStage.Heat, ReviewStage.Tracking, ReviewStage.Decision, ReviewStage.None], seen);
        world.Frame(FrameTime);
        Assert.False(world.Interface.Screens.IsOpen("Review"));
    }

    [Fact]
    public void The_action_key_accepts_the_umpires_decision()
    {
        using var world = GameBench.Make(seed: 2);
        var review = OpenOffer(world);
        using var entered = world.Enter();
        Wait(world, 0.7f);

        Press(world, Key.Space);

        Assert.False(review.IsUnderWay);
        Assert.False(review.IsTaken);
    }

    private static PlayerReview OpenOffer(World world)
    {
        var match = world.PlayToFirstBall();
        using var entered = world.Enter();
        PlayerReviewTests.OfferToPlayer(world, match, isGivenOut: true, TrackingCall.Hitting);
        return match.Review;
    }

    private static void Press(World world, Key key)
    {
        world.Input.PressKey(key);
        world.Frame(FrameTime);
        world.Input.ReleaseKey(key);
        world.Frame(FrameTime);
    }

    private static void Wait(World world, float seconds)
    {
        for (var end = world.Clock.RealTime + seconds; world.Clock.RealTime < end;)
        {
            world.Frame(FrameTime);
        }
    }
}

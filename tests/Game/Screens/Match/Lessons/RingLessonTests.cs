using Sulvaret.Engine.Input;
using Sulvaret.Engine.Storage;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.MatchScreens;

public sealed class RingLessonTests
{
    private const int HitAsTheRingCloses = 2;

    /// <summary>The one thing that every beginner gets wrong: it is shown, in the nets too, until he has done it.</summary>
    [Fact]
    public void When_to_hit_is_shown_again_after_each_late_stroke_and_never_after_a_timely_one()
    {
        using var world = GameWorld.Create(new()
        {
            Resources = GameBench.Resources, Storage = new MemoryFileStore(), Seed = 3, FailsFast = true, HasViewer = true,
        });
        using var entered = world.Enter();
        GameManager.Instance.EnterNets();
        while (GameManager.Instance.IsLoading)
        {
            world.Frame(0.04f);
        }
        world.Interface.Screens.Press("Btn_Next");
        world.Interface.Screens.Press("Btn_Next");
        var match = world.Match();
        var hand = match.m_UIInGameHUD.m_InGameScreens.RequireComponent<PointingHand>("Hand");

        Assert.True(IsShownFor(secondsLate: 0.4f));
        Assert.True(IsShownFor(secondsLate: 0.4f));
        Assert.True(IsShownFor(secondsLate: 0));
        Assert.False(IsShownFor(secondsLate: 0));

        bool IsShownFor(float secondsLate)
        {
            var isShown = false;
            var frames = 0;
            for (var isPlayed = false; !isPlayed || match.m_BallController.mb_IsBallReleased;)
            {
                Assert.True(frames++ < 15_000, match.Standstill());
                isShown |= hand.Lesson?.Number == HitAsTheRingCloses;
                if (!isPlayed && match.m_BallController is { mb_IsBallReleased: true } ball && ball.SecondsToPlayersMoment <= -secondsLate)
                {
                    world.Press(Key.S);
                    isPlayed = true;
                }
                world.Frame(1 / 120f);
            }
            return isShown;
        }
    }
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game.Tests.Nets;

public sealed class NetsFadeTests
{
    [Fact]
    public void The_nets_fade_in_briefly_after_a_ball_and_the_prompt_to_take_over_blinks()
    {
        using var game = new ServiceBench();
        GameManager.Instance.ShowInNets(bats: true);
        game.AwaitLoad();
        var prompt = GamePlayController.Instance.m_UIInGameHUD.Object.FindDescendant("Watching")!.RequireComponent<Element>();
        var (darkFrames, faintest) = (0, 1f);
        for (var frame = 0; frame < 700; frame++)
        {
            game.World.Frames(1);
            faintest = MathF.Min(faintest, prompt.Opacity);
            if (game.World.Graphics.Overlay.Items is [{ Area.Width: >= 1280 }, ..])
            {
                Assert.False(GamePlayController.Instance.m_BallController.mb_IsBallReleased);
                darkFrames++;
            }
        }
        Assert.InRange(darkFrames, 10, 45);
        Assert.InRange(faintest, 0, 0.1f);
    }
}

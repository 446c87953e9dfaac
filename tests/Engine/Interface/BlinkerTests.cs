using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Tests.Interface;

public sealed class BlinkerTests
{
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_hint_starts_steady_then_blinks_unless_motion_is_reduced_and_resets_when_shown_again(bool isReduced, bool blinks)
    {
        using var bench = new InterfaceBench("""<canvas name="Root"><panel name="Hint" width="100" height="100"/></canvas>""");
        bench.World.Interface.Motion.IsReduced = isReduced;
        var hint = bench["Hint"].AddComponent<Blinker>().Object;
        var element = hint.RequireComponent<Element>();

        Assert.Equal(1, Faintest(frames: 100));
        Assert.Equal(blinks, Faintest(frames: 72) < 0.1f);
        hint.SetActive(false);
        hint.SetActive(true);
        Assert.Equal(1, Faintest(frames: 100));

        float Faintest(int frames) => Enumerable.Range(0, frames).Min(_ =>
        {
            bench.World.Frame(0.02f);
            return element.Opacity;
        });
    }
}

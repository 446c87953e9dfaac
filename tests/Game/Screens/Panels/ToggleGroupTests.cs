using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Panels;

public sealed class ToggleGroupTests
{
    [Theory]
    [InlineData(true, false, "A+ A- B+ B+")]
    [InlineData(true, true, "A+ A- B+ B+ B-")]
    [InlineData(false, false, "A+ B+ B+ B-")]
    public void Changes_are_told_by_name_and_what_goes_off_comes_first(bool isExclusive, bool mayAllBeOff, string expected)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var root = new SceneObject("Group");
        var (a, b) = (new SceneObject("A", root).AddComponent<Button>(), new SceneObject("B", root).AddComponent<Button>());
        var group = root.AddComponent(new ToggleGroupHelper { mutualExclusion = isExclusive, allowAllOff = mayAllBeOff });
        var told = new List<string>();
        group.OnToggleChanged += change => told.Add(change.toggleId + (change.isOn ? "+" : "-"));

        a.Click();
        b.Click();
        group.SetToggle("B", true);
        b.Click();
        Assert.Equal(expected, string.Join(' ', told));
    }
}

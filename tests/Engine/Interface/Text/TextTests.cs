using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Tests.Interface;

public class TextTests
{
    [Theory]
    [InlineData("K ANAND", 1)]
    [InlineData("THAZHATHILPARAMBIL-RAMACHANDRAN", 0.7f)]
    public void Text_stays_in_its_box(string text, float smallestShare)
    {
        using var bench = new InterfaceBench($"""
            <canvas name="Root" width="1920"><text name="Name" left="100" top="100" width="240" lettering="name 40" text="{text}"/></canvas>
            """, 1280, 720);
        var scale = 720f / 1080;
        var (right, size) = (0f, int.MaxValue);
        foreach (var item in bench.World.Graphics.Overlay.Items)
        {
            right = MathF.Max(right, item.Area.X + (item.Typeface!.WidthOf(item.Character) * item.GlyphSize));
            size = Math.Min(size, item.GlyphSize);
        }
        Assert.True(right <= (340 * scale) + 1, $"The text ends at {right}.");
        Assert.InRange(size, (int)(40 * scale * smallestShare), 40 * scale + 1);
    }

    /// <summary>Players can choose any name, so markup in interpolated values must not be parsed.</summary>
    [Fact]
    public void Only_literal_markup_colours_a_text()
    {
        using var bench = new InterfaceBench("""
            <canvas name="Root" width="1920">
              <text name="Plain" left="0" top="0" lettering="name"/>
              <text name="Marked" left="0" top="100" lettering="name" color="Chalk" marked="[Yellow]42[/] [[A] [icon:coin]"/>
            </canvas>
            """);
        var (plain, marked) = (bench["Plain"].RequireComponent<Text>(), bench["Marked"].RequireComponent<Text>());
        var (yellow, chalk) = (bench.World.Interface.Styles.Color("Yellow"), bench.World.Interface.Styles.Color("Chalk"));
        Assert.Equal([('4', yellow), ('2', yellow), ('[', chalk), ('A', chalk), (']', chalk), ('*', chalk)], Drawn());

        const string name = "[Ball]J[/]";
        marked.Write($"[{"Yellow"}]{7}[/]{name}");
        Assert.Equal([('7', yellow), .. name.Select(letter => (letter, chalk))], Drawn());
        plain.Value = name;
        marked.Value = "";
        Assert.Equal(name, string.Concat(Drawn().Select(drawn => drawn.Character)));
        Assert.Throws<LayoutException>(() => marked.Write($"[Yelow]1"));
        Assert.Throws<LayoutException>(() => marked.Write($"[Yellow"));

        // Icons are represented by '*'.
        List<(char Character, Color Color)> Drawn()
        {
            bench.World.Frame(0.02f);
            return [.. bench.World.Graphics.Overlay.Items.ToArray().Select(item => (item.Kind == DrawKind.Vector ? '*' : item.Character, item.Color))];
        }
    }

    [Fact]
    public void Markup_does_not_affect_wrapping_or_measuring()
    {
        using var bench = new InterfaceBench("""
            <canvas name="Root" width="1920">
              <panel left="0" top="0" height="50" arrange="row" name="Row"><text name="Marked" lettering="name" marked="[Yellow]42[/] RUNS"/><text name="Plain" lettering="name" text="42 RUNS"/></panel>
              <text name="Long" left="0" top="100" width="130" wraps="true" lettering="name" marked="SIX [icon:coin] FOR [Yellow]THE TEAM[/] NOW"/>
            </canvas>
            """);
        Assert.Equal(bench.AreaOf("Row/Plain").Width, bench.AreaOf("Row/Marked").Width);
        var yellow = bench.World.Interface.Styles.Color("Yellow");
        var items = bench.World.Graphics.Overlay.Items.ToArray().Where(item => item.Area.Y > 90).ToArray();
        var lines = items.Where(item => item.Kind == DrawKind.Glyph).GroupBy(item => item.Area.Y).ToArray();
        // "THE" and "TEAM" wrap onto separate lines and both keep their colour.
        Assert.Equal("THETEAM", string.Concat(items.Where(item => item.Color == yellow).Select(item => item.Character)));
        Assert.True(lines.Count(line => line.Any(item => item.Color == yellow)) == 2);
        var coin = Assert.Single(items, item => item.Kind == DrawKind.Vector).Area;
        Assert.InRange(coin.X, lines[0].Last(item => item.Character == 'X').Area.X + 10, 130 - coin.Width);
    }
}

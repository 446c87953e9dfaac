using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Tests.Interface;

public class InterfaceTests
{
    private const string TwoScreens = """
        <canvas name="Root" width="1920" component="Witness">
          <button name="Low" left="100" top="100" width="200" height="80" key="Space"/>
          <panel name="Dialog" hidden="true" focus="No" component="Witness">
            <button name="No" left="100" top="400" width="200" height="80"/>
            <button name="Yes" left="320" top="400" width="200" height="80"/>
            <button name="Far" left="320" top="700" width="200" height="80"/>
          </panel>
        </canvas>
        """;

    /// <summary>Corners stay in the window, and the middle in the middle, whatever its shape.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(3840, 2160)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void EveryWindowShowsTheWholeFrame(int width, int height)
    {
        using var bench = new InterfaceBench("""
            <canvas name="Root" width="1920">
              <panel name="Left" left="48" bottom="48" width="256" height="256"/>
              <panel name="Right" right="48" top="32" width="88" height="104"/>
              <panel name="Middle" width="400" height="100"/>
              <panel name="Ground" bleed="all"/>
            </canvas>
            """, width, height);
        var window = bench.AreaOf("Ground");
        Assert.Equal((float)width / height, window.Width / window.Height, 3);
        Assert.Equal(window.Centre.X, bench.AreaOf("Middle").Centre.X, 1);
        foreach (var corner in (string[])["Left", "Right"])
        {
            var area = bench.AreaOf(corner);
            Assert.Equal(area, area.Overlap(window));
        }
    }

    [Fact]
    public void RowsShareWhatIsLeftAndForgetHiddenParts()
    {
        using var bench = new InterfaceBench("""
            <canvas name="Root" width="1920">
              <panel name="Row" left="0" top="0" width="1000" height="50" arrange="row" gap="10">
                <panel name="A" width="200" height="50"/><panel name="B" width="90" height="50"/><panel name="C" grow="1" height="50"/>
              </panel>
            </canvas>
            """);
        Assert.Equal((310f, 690f), (bench.AreaOf("Row/C").X, bench.AreaOf("Row/C").Width));
        bench["Row/B"].SetActive(false);
        bench.World.Frame(0.02f);
        Assert.Equal((210f, 790f), (bench.AreaOf("Row/C").X, bench.AreaOf("Row/C").Width));
    }

    [Fact]
    public void OnePressHasOneReceiver()
    {
        using var bench = new InterfaceBench(TwoScreens);
        bench.Watch();
        Assert.False(bench.Click("Low"));
        bench.Press(Key.Space);
        bench["Dialog"].SetActive(true);
        // What the dialog covers answers neither the pointer nor its key.
        Assert.False(bench.Click("Low"));
        bench.Press(Key.Space);
        bench.Click("Dialog/Yes");
        Assert.Equal(["Low", "Low", "Yes"], bench.Pressed);

        // Nor does a press that began before the dialog opened.
        bench["Dialog"].SetActive(false);
        bench.World.Frame(0.02f);
        bench.World.Input.MovePointer(bench.World.Interface.PointerOn(bench.AreaOf("Low").Centre));
        bench.World.Input.PressPointer();
        bench.World.Frame(0.02f);
        bench["Dialog"].SetActive(true);
        bench.World.Input.ReleasePointer();
        bench.World.Frame(0.02f);
        Assert.Equal(3, bench.Pressed.Count);

        // Nor the second click of two that come in one frame, when the first has opened it.
        bench["Dialog"].SetActive(false);
        bench["Low"].RequireComponent<Button>().Clicked += () => bench["Dialog"].SetActive(true);
        bench.World.Frame(0.02f);
        bench.World.Input.PressPointer();
        bench.World.Frame(0.02f);
        bench.World.Input.ReleasePointer();
        bench.World.Input.PressPointer();
        bench.World.Input.ReleasePointer();
        bench.World.Frame(0.02f);
        Assert.Equal(4, bench.Pressed.Count);

        bench.Press(Key.Escape);
        bench["Dialog"].SetActive(false);
        bench.Press(Key.Escape);
        Assert.Equal((1, 1), (BackKeysOf(bench.Root), BackKeysOf(bench["Dialog"])));

        static int BackKeysOf(SceneObject at) => at.RequireComponent<InterfaceBench.Witness>().BackKeys;
    }

    [Fact]
    public void KeysAloneWorkAScreen()
    {
        using var bench = new InterfaceBench(TwoScreens);
        bench.Watch();
        // The stick is still held over when the screen opens: that is no choice.
        bench.World.Input.PressKey(Key.Right);
        bench["Dialog"].SetActive(true);
        bench.World.RunFor(1);
        bench.World.Input.ReleaseKey(Key.Right);
        bench.Press(Key.Enter, Key.Right, Key.Enter, Key.PadDown, Key.PadSouth);
        // Left of "Far" there is nothing at its height; up and left leads back.
        bench.Press(Key.Up, Key.Left, Key.Left, Key.Enter);
        Assert.Equal(["No", "Yes", "Far", "No"], bench.Pressed);

        // Down and up again within one slow frame is still a press.
        bench.World.Input.PressKey(Key.Right);
        bench.World.Input.ReleaseKey(Key.Right);
        bench.World.Frame(0.1f);
        bench.Press(Key.Enter);
        Assert.Equal("Yes", bench.Pressed[^1]);
        bench.Press(Key.Left);

        // The button with the focus is taken away: the next best has it, so that keys never run dry.
        bench["Dialog/No"].SetActive(false);
        bench.Press(Key.Enter);
        Assert.Equal("Yes", bench.Pressed[^1]);
    }

    /// <summary>What is set larger grows out of its corner, takes the pointer where it is seen, and what lies beside it makes room.</summary>
    [Fact]
    public void ControlsGrowFromTheirCorner()
    {
        using var bench = new InterfaceBench("""
            <canvas name="Root" width="1920">
              <panel name="Group" right="48" bottom="48" width="400" height="200" grows="whole"><button name="Key" right="0" bottom="0" width="100" height="100"/></panel>
              <panel name="Beside" right="460" bottom="48" width="300" height="72" grows="distance"/>
            </canvas>
            """);
        bench.Watch();
        bench.World.Interface.Size = 1.3f;
        bench.World.Frame(0.02f);
        Assert.Equal(520, bench.AreaOf("Group").Width, 1);
        Assert.Equal(1920 - (48 * 1.3f), bench.AreaOf("Group").Right, 1);
        Assert.True(bench.AreaOf("Beside").Right <= bench.AreaOf("Group").X);
        Assert.Equal(300f, bench.AreaOf("Beside").Width, 1);
        bench.Click("Group/Key");
        Assert.Equal(["Key"], bench.Pressed);
    }

    [Fact]
    public void AClosedScreenFadesAwayAndAnswersNothing()
    {
        using var bench = new InterfaceBench("""
            <canvas name="Root" width="1920"><panel name="Dialog" focus="Yes"><button name="Yes" left="100" top="100" width="200" height="80" look="main"/></panel></canvas>
            """);
        bench.Watch();
        bench["Dialog"].SetActive(false);
        bench.World.Frame(0.02f);
        bench.World.Frame(0.02f);
        Assert.InRange(bench.World.Graphics.Overlay.Items[0].Color.A, 0.1f, 0.9f);
        bench.Press(Key.Enter);
        bench.World.RunFor(0.2f);
        Assert.Empty(bench.Pressed);
        Assert.Equal(0, bench.World.Graphics.Overlay.Items.Length);
    }

    /// <summary>A mouse sets the direction first and then presses the button; keys take over at once.</summary>
    [Fact]
    public void AStickStaysWhereTheMouseLeavesIt()
    {
        using var bench = new InterfaceBench("""
            <canvas name="Root" width="1920"><stick name="Stick" left="100" bottom="100" width="256" height="256" axes="X Y" stays="true"/></canvas>
            """);
        var input = bench.World.Input;
        var centre = bench.World.Interface.PointerOn(bench.AreaOf("Stick").Centre);
        Drag(centre, centre + new Vector2(90, 0));
        Assert.Equal((1f, 0f), (input.Axis("X"), input.Axis("Y")));
        input.PressKey(Key.Up);
        bench.World.Frame(0.02f);
        Assert.Equal((0f, 1f), (input.Axis("X"), input.Axis("Y")));
        input.ReleaseKey(Key.Up);
        Drag(centre + new Vector2(60, 0), centre);
        Assert.Equal((0f, 0f), (input.Axis("X"), input.Axis("Y")));

        // Let go and pressed elsewhere within one frame: the stick is free for the keys.
        input.MovePointer(centre + new Vector2(60, 0));
        input.PressPointer();
        bench.World.Frame(0.02f);
        input.ReleasePointer();
        input.MovePointer(Vector2.One);
        input.PressPointer();
        bench.World.Frame(0.02f);
        input.PressKey(Key.Up);
        bench.World.Frame(0.02f);
        Assert.Equal((0f, 1f), (input.Axis("X"), input.Axis("Y")));

        void Drag(Vector2 from, Vector2 to)
        {
            input.MovePointer(from);
            input.PressPointer();
            bench.World.Frame(0.02f);
            input.MovePointer(to);
            bench.World.Frame(0.02f);
            input.ReleasePointer();
            bench.World.RunFor(0.1f);
        }
    }

    [Theory]
    [InlineData("K ANAND", 1)]
    [InlineData("THAZHATHILPARAMBIL-RAMACHANDRAN", 0.7f)]
    public void TextStaysInItsBox(string text, float smallestShare)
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

    /// <summary>A player may call himself what he likes: only words of the program colour a text.</summary>
    [Fact]
    public void OnlyWrittenMarksColourAText()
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

        // Icons are drawn as '*' here.
        List<(char Character, Color Color)> Drawn()
        {
            bench.World.Frame(0.02f);
            return [.. bench.World.Graphics.Overlay.Items.ToArray().Select(item => (item.Kind == DrawKind.Vector ? '*' : item.Character, item.Color))];
        }
    }

    [Fact]
    public void MarkedTextWrapsAndMeasuresByWhatIsSeen()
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
        // "THE" and "TEAM" stand on two lines, and the colour goes with them.
        Assert.Equal("THETEAM", string.Concat(items.Where(item => item.Color == yellow).Select(item => item.Character)));
        Assert.True(lines.Count(line => line.Any(item => item.Color == yellow)) == 2);
        var coin = Assert.Single(items, item => item.Kind == DrawKind.Vector).Area;
        Assert.InRange(coin.X, lines[0].Last(item => item.Character == 'X').Area.X + 10, 130 - coin.Width);
    }

    [Fact]
    public void AChangedFileMovesThingsAndKeepsTheirState()
    {
        using var bench = new InterfaceBench("""<canvas name="Root" width="1920"><text name="Total" left="10" lettering="name" text="0"/></canvas>""");
        bench["Total"].RequireComponent<Text>().Value = "145";
        bench.ChangeLayout("""
            <canvas name="Root" width="1920"><text name="Total" left="90" lettering="name" text="0"/><panel name="New" left="5" width="5"/></canvas>
            """);
        Assert.Equal((90f, "145", 5f), (bench.AreaOf("Total").X, bench["Total"].RequireComponent<Text>().Value, bench.AreaOf("New").X));
    }

    /// <summary>Screens come to a running display from files of their own, below the dialogs that ask from above them.</summary>
    [Fact]
    public void ScreensAddedLaterAnswerInTheirPlace()
    {
        const string list = """
            <panel hidden="true" focus="First" component="Witness">
              <button name="First" left="100" top="{top}" width="200" height="80"/>
              <button name="Second" left="400" top="{top}" width="200" height="80"/>
            </panel>
            """;
        using var bench = new InterfaceBench("""
            <canvas name="Root" width="1920">
              <panel name="Screens"><include file="List" name="One" top="100"/><include file="List" name="Two" top="300"/></panel>
              <panel name="Question" hidden="true" focus="No"><button name="No" width="200" height="80"/></panel>
            </canvas>
            """, files: [("List", list), ("Third", """<panel name="Three" hidden="true"><include file="List" name="Inner" top="500" hidden="false"/></panel>""")]);
        var three = bench.Add("Third", bench["Screens"]);
        bench.Watch();
        Assert.Equal((100f, 300f), (bench["Screens/One/First"].RequireComponent<Element>().Top, bench["Screens/Two/First"].RequireComponent<Element>().Top));

        bench["Screens/One"].SetActive(true);
        bench.World.Frame(0.02f);
        bench.Press(Key.Right);
        three.SetActive(true);
        bench.Press(Key.Enter, Key.Escape);
        bench["Question"].SetActive(true);
        bench.Press(Key.Enter);
        bench["Question"].SetActive(false);
        three.SetActive(false);
        // Back on the first screen, the focus is where it was.
        bench.Press(Key.Enter, Key.Escape);
        Assert.Equal(["First", "No", "Second"], bench.Pressed);
        Assert.Equal((1, 1), (BackKeysOf("Screens/One"), BackKeysOf("Screens/Three/Inner")));

        int BackKeysOf(string path) => bench[path].RequireComponent<InterfaceBench.Witness>().BackKeys;
    }

    [Fact]
    public void StylesMayLieInSeveralFilesButANameInOne()
    {
        const string styles = """<styles>{0}<include file="Store/Styles"/><include file="Store/Styles"/></styles>""";
        const string store = """<styles><color name="Gold" value="#FFD700"/><template name="Tile"><panel width="50" fill="Gold"/></template></styles>""";
        const string layout = """<canvas name="Root"><use template="Tile" name="Tile"/></canvas>""";
        using (var bench = new InterfaceBench(layout, files: [("Styles", string.Format(null, styles, "")), ("Store/Styles", store)]))
        {
            Assert.Equal(50, bench.AreaOf("Tile").Width);
        }
        var twice = string.Format(null, styles, "\n<color name=\"Gold\" value=\"#FFFFFF\"/>");
        var fault = Assert.Throws<LayoutException>(() => new InterfaceBench(layout, files: [("Styles", twice), ("Store/Styles", store)]));
        Assert.Contains("Store/Styles:1: ", fault.Message, StringComparison.Ordinal);
        Assert.Contains("Styles.xml:2 already defines the color \"Gold\"", fault.Message, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("<panel name=\"Strip\">\n<text name=\"Overs\"/>\n</panel>", "Strip/Runs", "Fixture:2: \"Strip\" has no child \"Runs\"")]
    [InlineData("<panel name=\"Strip\">\n<panel name=\"Runs\"/>\n</panel>", "Strip/Runs", "Fixture:3: \"Runs\" is no Text")]
    [InlineData("<panel nam=\"Strip\"/>", "", "Fixture:2: <panel> has no \"nam\"")]
    [InlineData("<text color=\"Mauve\"/>", "", "Fixture:2: there is no colour \"Mauve\"")]
    [InlineData("<panel left=\"wide\"/>", "", "Fixture:2: \"wide\" is no number")]
    [InlineData("<panel>", "", "Fixture:3: ")]
    public void FaultsNameFileAndLine(string part, string wanted, string message)
    {
        var fault = Assert.Throws<LayoutException>(() =>
        {
            using var bench = new InterfaceBench($"<canvas name=\"Root\">\n{part}\n</canvas>");
            ChildFields.Fill(wanted.Length > 0 ? new Wanting() : new object(), bench.Root);
        });
        Assert.Contains(message, fault.Message, StringComparison.Ordinal);
    }

    private sealed class Wanting
    {
        [Child("Strip/Runs")]
        private readonly Text runs = null!;

        public override string ToString() => runs.Value;
    }
}

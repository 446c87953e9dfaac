using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Tests.Interface;

public class LayoutTests
{
    /// <summary>Whatever the window's shape, corner elements stay inside it and centred ones stay centred.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(3840, 2160)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void Every_window_shows_the_whole_frame(int width, int height)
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
    public void Rows_share_out_spare_space_and_skip_hidden_children()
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
    public void Reloading_a_changed_file_moves_elements_and_keeps_their_state()
    {
        using var bench = new InterfaceBench("""<canvas name="Root" width="1920"><text name="Total" left="10" lettering="name" text="0"/></canvas>""");
        bench["Total"].RequireComponent<Text>().Value = "145";
        bench.ChangeLayout("""
            <canvas name="Root" width="1920"><text name="Total" left="90" lettering="name" text="0"/><panel name="New" left="5" width="5"/></canvas>
            """);
        Assert.Equal((90f, "145", 5f), (bench.AreaOf("Total").X, bench["Total"].RequireComponent<Text>().Value, bench.AreaOf("New").X));
    }

    [Fact]
    public void Styles_can_span_several_files_but_each_name_is_defined_only_once()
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
    [InlineData("<panel name=\"Strip\">\n<panel name=\"Runs\"/>\n</panel>", "Strip/Runs", "Fixture:3: \"Runs\" has no Text component")]
    [InlineData("<panel nam=\"Strip\"/>", "", "Fixture:2: <panel> has no \"nam\"")]
    [InlineData("<text color=\"Mauve\"/>", "", "Fixture:2: there is no colour \"Mauve\"")]
    [InlineData("<panel left=\"wide\"/>", "", "Fixture:2: \"wide\" is not a number")]
    [InlineData("<panel>", "", "Fixture:3: ")]
    public void Errors_give_the_file_and_line(string part, string wanted, string message)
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

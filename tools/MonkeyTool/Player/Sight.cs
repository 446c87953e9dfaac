using System.Text.RegularExpressions;

namespace Sulvaret.MonkeyTool;

/// <summary>What a player can see of the interface. Read-only.</summary>
internal sealed class Sight(World world)
{
    public ScreenStack Screens => world.Interface.Screens;

    /// <summary>The top screen, a dialog with its title, or the scene in brackets if no screen is open.</summary>
    public string Place => Screens.Top?.Name switch
    {
        "Dialog" => $"Dialog({WithoutNumbers(Screens.TopObject!.RequireComponent<Text>("Content/Title").Value)})",
        { } name => name,
        null => GamePlayController.Existing is not null ? GameManager.Instance.IsNets ? "(nets)" : "(match)" : Auction is not null ? "(hall)" : "(nothing)",
    };

    public AuctionController? Auction => GamePlayController.Existing is null ? world.Scenes.Find<AuctionController>() : null;

    public static string WithoutNumbers(string text) => Regex.Replace(text, @"\d+", "#");

    /// <summary>A name that all rows of a list share.</summary>
    public string NameOf(Button button) => $"{Screens.NameOf(button) ?? "(display)"}: {WithoutNumbers(string.Join('/', button.Object.Path.Split('/').Skip(2).TakeLast(3)))}";

    /// <summary>The buttons that a click would reach, whether or not they are enabled.</summary>
    public List<Button> Buttons()
    {
        world.Interface.Arrange();
        return [.. world.Interface.Shown.Select(static element => element.GetComponent<Button>()).OfType<Button>().Where(IsInReach)];
    }

    public bool HasList() => world.Interface.Shown.Any(element => element.GetComponent<Scroller>() is not null && Screens.TopObject is { } top && element.Object.IsBelow(top));

    public Vector2 PointOn(Button button) => world.Interface.PointerOn(button.GetComponent<Element>()!.Bounds.Centre);

    /// <summary>The lines in the last frame that were cut short with an ellipsis.</summary>
    public IEnumerable<string> CutTexts()
    {
        var items = world.Graphics.Overlay.Items;
        var cut = new List<string>();
        for (var i = 0; i < items.Length; i++)
        {
            if (items[i] is { Kind: DrawKind.Glyph, Character: '…' })
            {
                var line = "";
                for (var j = i; j >= 0 && (j == i || AreNeighbours(items[j], items[j + 1])); j--)
                {
                    line = items[j].Character + line;
                }
                cut.Add(line);
            }
        }
        return cut;
    }

    /// <summary>Anything in the last frame that a window could not draw.</summary>
    public IEnumerable<string> Undrawable() =>
    [
        .. world.Graphics.Overlay.Items.ToArray().Where(static item => !float.IsFinite(item.Area.X + item.Area.Y + item.Area.Width + item.Area.Height + item.Color.A))
            .Select(static item => $"a {item.Kind} with no valid position"),
        .. world.Graphics.Overlay.Items.ToArray().Select(static item => item.Picture).OfType<string>()
            .Where(name => name.StartsWith("Interface/") && world.Resources.NameOf(name) == "content/" + name && !Path.HasExtension(name)).Select(static name => "the missing picture " + name),
        .. world.Graphics.Cameras.ToArray().Where(static camera => !float.IsFinite(camera.Transform.Position.Length() + camera.Transform.Rotation.Length()))
            .Select(static camera => $"the camera {camera.Name} with no valid position"),
    ];

    private static bool AreNeighbours(in DrawItem left, in DrawItem right) =>
        left.Kind == DrawKind.Glyph && left.Area.Y == right.Area.Y && right.Area.X - left.Area.X is >= 0 and var step && step < 1.3f * right.GlyphSize;

    private bool IsInReach(Button button) =>
        button.GetComponent<Element>()!.Bounds.Centre is var centre
        && new Area(0, 0, world.Input.WindowSize.X, world.Input.WindowSize.Y).Contains(world.Interface.PointerOn(centre))
        && world.Interface.Find(centre).Target == button;
}

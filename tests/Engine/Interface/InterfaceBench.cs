using System.Numerics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Tests.Interface;

/// <summary>A world that shows one layout, driven by the events that a window would send.</summary>
internal sealed class InterfaceBench : IDisposable
{
    private static readonly Lazy<ContentFolder> Content = new(ContentFolder.Find);

    private readonly MemoryResources resources = new(Content.Value);
    private readonly WorldEntry entry;
    private readonly LayoutBuilder builder;

    public InterfaceBench(string layout, int width = 1920, int height = 1080, params ReadOnlySpan<(string Name, string Text)> files)
    {
        foreach (var (name, text) in files)
        {
            resources["Interface/" + name] = text;
        }
        World = new World(new WorldOptions { Resources = resources, FailsFast = true, HasViewer = true });
        World.Input.WindowSize = new Vector2(width, height);
        // Screens must work while the match is paused.
        World.Clock.TimeScale = 0;
        entry = World.Enter();
        builder = new LayoutBuilder(World, static name => name == nameof(Witness) ? new Witness() : null);
        World.Interface.Screens.Builder = builder;
        Offer("Fixture", layout);
        Root = builder.Build("Interface/Fixture");
        World.Frame(0.02f);
    }

    public World World { get; }

    public SceneObject Root { get; }

    /// <summary>The names of the buttons that were pressed, in order.</summary>
    public List<string> Pressed { get; } = [];

    public SceneObject this[string path] => Root.FindChild(path)!;

    public void Watch()
    {
        foreach (var button in Root.GetComponentsBelow<Button>())
        {
            button.Clicked += () => Pressed.Add(button.Name);
        }
    }

    public Area AreaOf(string path) => this[path].RequireComponent<Element>().Bounds;

    /// <summary>Makes another layout file available.</summary>
    public void Offer(string file, string layout) => resources["Interface/" + file] = layout;

    /// <summary>Builds another layout file under an existing object.</summary>
    public SceneObject Add(string file, SceneObject parent) => builder.Build("Interface/" + file, parent);

    public void ChangeLayout(string layout)
    {
        Offer("Fixture", layout);
        builder.Reload();
        World.Frame(0.02f);
    }

    /// <summary>Drags the pointer between two points in reference pixels, by default pausing before the release.</summary>
    public void Drag(Vector2 from, Vector2 to, bool rests = true)
    {
        const int steps = 5;
        World.Input.MovePointer(World.Interface.PointerOn(from));
        World.Input.PressPointer();
        World.Frame(0.02f);
        for (var i = 1; i <= steps; i++)
        {
            World.Input.MovePointer(World.Interface.PointerOn(Vector2.Lerp(from, to, (float)i / steps)));
            World.Frame(0.02f);
        }
        World.RunFor(rests ? 0.3f : 0);
        World.Input.ReleasePointer();
        World.Frame(0.02f);
    }

    /// <returns>True if the press also reached the game.</returns>
    public bool Click(string path)
    {
        World.Input.MovePointer(World.Interface.PointerOn(AreaOf(path).Centre));
        World.Input.PressPointer();
        var witness = Root.GetComponentBelow<Witness>();
        World.Frame(0.02f);
        World.Input.ReleasePointer();
        World.Frame(0.02f);
        return witness?.TakeSeen() ?? false;
    }

    public void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            World.Input.PressKey(key);
            World.Frame(0.02f);
            World.Input.ReleaseKey(key);
            World.Frame(0.02f);
        }
    }

    public void Dispose()
    {
        entry.Dispose();
        World.Dispose();
    }

    /// <summary>Stands for game code that listens for the pointer and the back key alongside the interface.</summary>
    internal sealed class Witness : Component, IFrameStep, IBackReceiver
    {
        private bool hasSeenPress;

        public int BackKeys { get; private set; }

        public void FrameStep() => hasSeenPress |= World.Input.IsPointerPressed;

        public bool TakeSeen()
        {
            var seen = hasSeenPress;
            hasSeenPress = false;
            return seen;
        }

        public bool OnBackKey()
        {
            BackKeys++;
            return true;
        }
    }
}

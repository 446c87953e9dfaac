using System.Diagnostics;
using Serilog;
using Sulvaret.Engine.Desktop.Painting;
using Sulvaret.Engine.Desktop.Window;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;
using Sulvaret.Game;

namespace Sulvaret.Desktop;

/// <summary>Opens the game's window and runs it until it is closed.</summary>
internal static class PlayCommand
{
    public static int Run(IReadOnlyList<string> words, ILogger log)
    {
        var options = new Options(words, "view");
        var resources = ContentFolder.Find();
        using var window = new GameWindow("Sulvaret", 1280, 720, resources, log);
        using var world = GameWorld.Create(new WorldOptions { Resources = resources, Log = log, Painter = new SkiaPainter() });
        using (world.Enter())
        {
            var view = options.Text("view") ?? Catalogue.Views[0].Name;
            (Catalogue.Find(view) ?? throw new UsageException($"There is no view \"{view}\".")).Open();
        }
        var notes = new FrameNotes(resources);
        var last = Stopwatch.GetTimestamp();
        while (!window.IsClosing)
        {
            window.ReadEvents(world.Input);
            if (world.Input.TakePress(Key.F3))
            {
                notes.IsShown = !notes.IsShown;
            }
            var now = Stopwatch.GetTimestamp();
            world.Frame((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            window.Draw(world, notes.Write(window.Renderer.Times));
            window.Show();
        }
        return 0;
    }
}

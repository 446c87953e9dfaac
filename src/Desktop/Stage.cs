using Serilog;
using Sulvaret.Engine.Desktop.Painting;
using Sulvaret.Engine.Desktop.Window;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;
using Sulvaret.Game;

namespace Sulvaret.Desktop;

/// <summary>
/// Runs a view off screen with a fixed time step. Unless it is live, the same seed gives a byte-identical image.
/// </summary>
internal sealed class Stage : IDisposable
{
    private const float FrameTime = 1f / 60;

    private readonly int width;
    private readonly int height;
    private readonly double openedAt;

    public Stage(string view, int width, int height, GraphicsQuality quality, ulong seed, ILogger log, (string Key, int Value)? setting = null, InputDevice? device = null, bool isLive = false)
    {
        var found = Catalogue.Find(view) ?? throw new UsageException($"There is no view \"{view}\". Use tools/shot --list to list the views.");
        (this.width, this.height) = (width, height);
        var resources = ContentFolder.Find();
        // Screenshots should look as they would on a GPU, even when rendered in software.
        var shown = isLive ? quality : quality with { HasLongLens = quality.HasLongLens ?? true };
        Window = new GameWindow("Sulvaret", width, height, resources, log, shown, isHidden: true);
        World = GameWorld.Create(new WorldOptions { Resources = resources, Log = log, Painter = new SkiaPainter(), Seed = seed, IsLive = isLive });
        World.Input.WindowSize = new(width, height);
        using (World.Enter())
        {
            if (setting is { } chosen)
            {
                World.Preferences.SetInt(chosen.Key, chosen.Value);
            }
            found.Open();
            World.Input.LastDevice = device ?? World.Input.LastDevice;
        }
        World.Frame(0);
        // Some views have to play on until their moment arrives, so time is counted from here.
        openedAt = World.Clock.RealTime;
    }

    public GameWindow Window { get; }

    public World World { get; }

    /// <summary>Seconds since the view was ready.</summary>
    public double Time => World.Clock.RealTime - openedAt;

    public static GraphicsQuality QualityOf(string name) =>
        GraphicsQuality.Levels.FirstOrDefault(level => level.Name == name)
            ?? throw new UsageException($"There is no quality \"{name}\". Choose one of: {string.Join(", ", GraphicsQuality.Levels.Select(level => level.Name))}.");

    public void Advance(double untilSeconds)
    {
        while (Time + (FrameTime / 2) < untilSeconds)
        {
            World.Frame(FrameTime);
            if (World.Graphics.Cameras.ToArray().Any(static camera => camera.Target is { HasMipmaps: true }))
            {
                // Portraits are rendered one per frame, so these frames have to be drawn.
                Window.Draw(World);
            }
        }
    }

    /// <param name="isBare">Hides the interface.</param>
    public byte[] Picture(bool isBare = false)
    {
        foreach (var canvas in isBare ? World.Scenes.FindAll<Canvas>() : [])
        {
            canvas.Enabled = false;
        }
        if (isBare)
        {
            World.Frame(0);
        }
        Window.Draw(World);
        return Window.Renderer.Read(width, height);
    }

    public void Dispose()
    {
        World.Dispose();
        Window.Dispose();
    }
}

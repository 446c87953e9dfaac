using System.Numerics;
using Serilog;
using Serilog.Core;
using Serilog.Events;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Services;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests;

/// <summary>The game at its main menu, with a given service layer and a captured log.</summary>
internal sealed class ServiceBench : IDisposable, ILogEventSink
{
    private readonly WorldEntry entry;

    /// <param name="services">Null for the local ones.</param>
    public ServiceBench(IServiceLayer? services = null, IFileStore? storage = null)
    {
        World = GameWorld.Create(new WorldOptions
        {
            Resources = GameBench.Resources, Storage = storage ?? new MemoryFileStore(), Services = services, FailsFast = true, HasViewer = true,
            Log = new LoggerConfiguration().MinimumLevel.Debug().WriteTo.Sink(this).CreateLogger(),
        });
        entry = World.Enter();
        World.Input.WindowSize = new Vector2(1280, 720);
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU);
        AwaitLoad();
    }

    public World World { get; }

    public List<LogEvent> Log { get; } = [];

    public string LogText => string.Join('\n', Log.Select(static line => line.RenderMessage()));

    public string? Top => World.Interface.Screens.Top?.Name;

    /// <summary>True if the quiz innings has been given its extra life.</summary>
    public static bool IsBattingOn => QuizHandler.Instance.CurrentPlayerStatus != QuizHandler.currentPlayerStatus.kOut;

    public void Wait(float seconds) => World.Frames((int)MathF.Round(seconds / 0.02f));

    public void AwaitLoad()
    {
        for (var frame = 0; frame < 500 && GameManager.Instance.IsLoading; frame++)
        {
            World.Frames(1);
        }
        Assert.False(GameManager.Instance.IsLoading);
        World.Frames(2);
    }

    public bool Shows(string name) => World.Interface.Screens.TopObject!.FindDescendant(name) is { IsActiveInHierarchy: true };

    /// <summary>Waits in the menu until the ads are loaded, then gets out first ball in the quiz, which offers a video.</summary>
    public void GetOutInQuiz()
    {
        Wait(2);
        World.Interface.Screens.Press("QUIZ");
        World.Frames(2);
        World.Press(Key.Enter);
        World.Press(Key.Space, Key.D1 + (QuizHandler.Instance.getCurrentQuestionsAnswer() % 4), Key.Space);
        Assert.True(Shows("Btn_BatOn"));
    }

    public void AskForVideo() => World.Interface.Screens.Press("Btn_BatOn");

    void ILogEventSink.Emit(LogEvent logEvent) => Log.Add(logEvent);

    public void Dispose()
    {
        entry.Dispose();
        World.Dispose();
    }
}

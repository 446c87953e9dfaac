using Serilog.Core;
using Serilog.Events;
using Sulvaret.Engine.Host;

namespace Sulvaret.MonkeyTool;

/// <summary>The computer that the game runs on: its date, user account, clipboard and log.</summary>
internal sealed class Computer(string account, Action<LogEvent> onLogged) : TimeProvider, IHostServices, ILogEventSink
{
    public DateTimeOffset Now { get; set; } = new(2030, 1, 1, 12, 0, 0, TimeSpan.Zero);

    public string AccountName => account;

    public bool CanRumble => true;

    public override DateTimeOffset GetUtcNow() => Now;

    public void Emit(LogEvent logEvent) => onLogged(logEvent);

    public bool Copy(string text) => true;

    public void Rumble(float strength, float seconds) { }
}

using Serilog.Core;
using Serilog.Events;

namespace Sulvaret.Desktop;

/// <summary>Writes log events to standard error.</summary>
public sealed class ErrorStream : ILogEventSink
{
    public void Emit(LogEvent logEvent) => Console.Error.WriteLine($"{logEvent.Level}: {logEvent.RenderMessage()}{(logEvent.Exception is { } cause ? "\n" + cause : "")}");
}

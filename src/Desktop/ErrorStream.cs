using Serilog.Core;
using Serilog.Events;

namespace Sulvaret.Desktop;

/// <summary>Shows warnings and errors to whoever started the program in a terminal.</summary>
public sealed class ErrorStream : ILogEventSink
{
    public void Emit(LogEvent logEvent) => Console.Error.WriteLine($"{logEvent.Level}: {logEvent.RenderMessage()}{(logEvent.Exception is { } cause ? "\n" + cause : "")}");
}

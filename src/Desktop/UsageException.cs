namespace Sulvaret.Desktop;

/// <summary>An invalid command line.</summary>
public sealed class UsageException(string message) : Exception(message);

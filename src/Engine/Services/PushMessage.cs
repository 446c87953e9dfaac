namespace Sulvaret.Engine.Services;

public sealed record PushMessage
{
    /// <summary>Null for a message that only carries data.</summary>
    public (string Title, string Body)? Notification { get; init; }

    public string From { get; init; } = "";

    public Uri? Link { get; init; }

    public IReadOnlyDictionary<string, string> Data { get; init; } = new Dictionary<string, string>();
}

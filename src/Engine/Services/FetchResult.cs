namespace Sulvaret.Engine.Services;

public readonly record struct FetchResult(FetchStatus Status, DateTimeOffset ThrottledUntil = default);

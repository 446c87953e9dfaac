namespace Sulvaret.Engine.Services;

public enum FetchStatus
{
    Pending,
    Succeeded,
    Throttled,

    /// <summary>There were values, but they could not be read.</summary>
    Error,

    /// <summary>There was nothing to fetch.</summary>
    NotFound,
}

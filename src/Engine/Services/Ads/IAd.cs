namespace Sulvaret.Engine.Services;

/// <summary>A loaded ad. Its owner must dispose of it.</summary>
public interface IAd : IDisposable
{
    /// <summary>False once the ad has been shown or has expired.</summary>
    bool CanShow { get; }
}

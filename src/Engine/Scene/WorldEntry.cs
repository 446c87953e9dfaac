namespace Sulvaret.Engine.Scene;

/// <summary>Gives the thread back to the world that ran on it before.</summary>
public readonly struct WorldEntry(World? previous) : IDisposable
{
    public void Dispose() => World.Leave(previous);
}

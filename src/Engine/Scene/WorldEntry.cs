namespace Sulvaret.Engine.Scene;

/// <summary>Restores the thread's previous world when disposed.</summary>
public readonly struct WorldEntry(World? previous) : IDisposable
{
    public void Dispose() => World.Leave(previous);
}

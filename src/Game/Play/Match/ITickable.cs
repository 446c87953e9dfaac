namespace Sulvaret.Game;

public interface ITickable : IObject
{
    /// <summary>Once each frame.</summary>
    void Tick();
}

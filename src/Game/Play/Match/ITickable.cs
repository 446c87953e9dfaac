namespace Sulvaret.Game;

public interface ITickable : IObject
{
    /// <summary>Called once per frame.</summary>
    void Tick();
}

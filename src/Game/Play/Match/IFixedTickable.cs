namespace Sulvaret.Game;

public interface IFixedTickable : IObject
{
    /// <summary>Called once per physics step.</summary>
    void FixedTick();
}

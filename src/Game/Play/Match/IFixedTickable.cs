namespace Sulvaret.Game;

public interface IFixedTickable : IObject
{
    /// <summary>Once each physics step.</summary>
    void FixedTick();
}

namespace Sulvaret.Game;

public interface ILateTickable : IObject
{
    /// <summary>Once after each frame's other work.</summary>
    void LateTick();
}

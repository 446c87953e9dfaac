namespace Sulvaret.Game;

public interface ILateTickable : IObject
{
    /// <summary>Called once per frame, after the frame's other work.</summary>
    void LateTick();
}

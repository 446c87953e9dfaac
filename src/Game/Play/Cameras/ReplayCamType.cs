namespace Sulvaret.Game;

/// <summary>Tells which of the match's views its camera is.</summary>
public sealed class ReplayCamType : Component
{
    public Defines.ReplayCameraType type;
}

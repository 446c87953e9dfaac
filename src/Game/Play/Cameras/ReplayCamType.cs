namespace Sulvaret.Game;

/// <summary>Identifies which of the match's views its camera provides.</summary>
public sealed class ReplayCamType : Component
{
    public Defines.ReplayCameraType type;
}

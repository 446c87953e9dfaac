namespace Sulvaret.Game;

/// <summary>Marks the fielder who is being placed by hand.</summary>
public sealed class FielderCursor : Component
{
}

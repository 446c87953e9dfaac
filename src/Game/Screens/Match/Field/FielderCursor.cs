namespace Sulvaret.Game;

/// <summary>Marks the ring that lies round the feet of the man in hand.</summary>
public sealed class FielderCursor : Component;

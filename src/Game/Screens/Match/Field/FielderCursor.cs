namespace Sulvaret.Game;

/// <summary>Tags the ring around the selected fielder's feet.</summary>
public sealed class FielderCursor : Component;

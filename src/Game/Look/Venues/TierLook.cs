namespace Sulvaret.Game;

/// <param name="Offset">The first row's distance from the rope.</param>
/// <param name="Rise">The height of each row above the one in front.</param>
internal readonly record struct TierLook(float Offset, float Height, int Rows, float Rise);

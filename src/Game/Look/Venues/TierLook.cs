namespace Sulvaret.Game;

/// <param name="Offset">Of its first row.</param>
/// <param name="Rise">Height of one row above the last.</param>
internal readonly record struct TierLook(float Offset, float Height, int Rows, float Rise);

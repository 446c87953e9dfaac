using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>What an element hands down to those on it while they are drawn.</summary>
/// <param name="Drop">How far a pressed button has sunk, in reference pixels.</param>
/// <param name="IsOutOfView">It lies outside the list that holds it: nothing on it is drawn.</param>
internal readonly record struct Ground(Color Ink, float Opacity, int Clip, float Drop, bool IsOutOfView);

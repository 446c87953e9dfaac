using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>The drawing state that an element passes down to its children.</summary>
/// <param name="Drop">How far a pressed button has sunk, in reference pixels.</param>
/// <param name="IsOutOfView">True if the element is scrolled out of view, so none of its children are drawn.</param>
internal readonly record struct Ground(Color Ink, float Opacity, int Clip, float Drop, bool IsOutOfView);

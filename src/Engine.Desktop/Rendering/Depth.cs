using System.Numerics;

namespace Sulvaret.Engine.Desktop.Rendering;

internal static class Depth
{
    /// <summary>Maps a projection's depth from 0..1 to the -1..1 that OpenGL expects.</summary>
    public static readonly Matrix4x4 ToOpenGl = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);
}

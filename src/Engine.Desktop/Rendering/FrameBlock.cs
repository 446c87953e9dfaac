using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>The layout of the "Frame" uniform block. The fields are documented in content/Shaders/frame.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct FrameBlock
{
    public Matrix4x4 ViewProjection;
    public Matrix4x4 ShadowProjection;
    public Vector4 Eye;
    public Vector4 CameraRight;
    public Vector4 CameraUp;
    public Vector4 SunDirection;
    public Vector4 SunColor;
    public Vector4 SkyAmbient;
    public Vector4 GroundAmbient;
    public Vector4 Haze;
    public FourLamps Floodlights;
    public Vector4 GroundLightScale;
    public Vector4 Shadow;

    [InlineArray(4)]
    internal struct FourLamps
    {
        private Vector4 first;
    }
}

using System.Numerics;
using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Graphics;

/// <summary>A <see cref="Color"/> in 4 bytes, for vertices and painting. Alpha is not premultiplied.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct Rgba(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Rgba White = new(255, 255, 255);
    public static readonly Rgba Black = new(0, 0, 0);
    public static readonly Rgba Clear = default;

    /// <param name="rgb">Red, green and blue in one number: 0x24549a.</param>
    public static Rgba Hex(int rgb) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    public static implicit operator Rgba(Color color) => From(color.R, color.G, color.B, color.A);

    public static Rgba From(float r, float g, float b, float a = 1) => new(Byte(r), Byte(g), Byte(b), Byte(a));

    /// <summary>Converts linear light to gamma 2. Squaring the channels converts it back.</summary>
    public static Rgba FromLinear(Vector3 light, float a = 1) =>
        From(MathF.Sqrt(MathF.Max(0, light.X)), MathF.Sqrt(MathF.Max(0, light.Y)), MathF.Sqrt(MathF.Max(0, light.Z)), a);

    public Rgba WithAlpha(float alpha) => this with { A = Byte(alpha) };

    public Rgba Scaled(float by) => From(R / 255f * by, G / 255f * by, B / 255f * by, A / 255f);

    public static Rgba Lerp(Rgba from, Rgba to, float share)
    {
        var mixed = Vector4.Lerp(from.ToVector4(), to.ToVector4(), share);
        return From(mixed.X, mixed.Y, mixed.Z, mixed.W);
    }

    public Vector4 ToVector4() => new Vector4(R, G, B, A) / 255;

    public Vector3 ToLinear() => new Vector3(R * R, G * G, B * B) / (255 * 255);

    private static byte Byte(float share) => (byte)((Math.Clamp(share, 0, 1) * 255) + 0.5f);
}

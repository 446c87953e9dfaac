using System.Runtime.CompilerServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Paints the spectator poses. Red masks the shirt, green the skin and blue anything grey, all shaded from above. The shader colours each
/// person differently, so a few images make a whole crowd.
/// </summary>
internal static class CrowdPictures
{
    /// <summary>Spectators on grass sit further apart, so their images are wider.</summary>
    public const float GrassWidth = 0.84f;

    public const float SeatWidth = 0.56f;

    private const int Width = 96;
    private const int Height = 192;
    private const int Poses = Spectator.Seated + Spectator.Standing;
    private const int SamplesAcross = 2;

    private static readonly Vector3 Light = Vector3.Normalize(new(0, 0.75f, 0.66f));

    /// <summary>One layer per pose: first those for the stands, then those for the grass banks.</summary>
    public static Texture Paint()
    {
        var texture = new Texture("spectators", Width, Height, 2 * Poses) { IsPremultiplied = true };
        PixelMap.ForEach(0, 2 * Poses, layer =>
        {
            var (pose, isOnGrass) = (layer % Poses, layer >= Poses);
            var person = pose >= Spectator.Seated ? Spectator.OnFeet(pose - Spectator.Seated)
                : isOnGrass ? Spectator.OnGrass(pose) : Spectator.OnSeat(pose);
            Draw(person, isOnGrass, texture.Layer(layer));
        });
        texture.Changed();
        return texture;
    }

    /// <summary>The shirt palette, one pixel per colour. The first three are the teams' colours, which are the most common.</summary>
    public static Texture PaintShirts(Rgba home, Rgba away)
    {
        int[] others =
        [
            0xe2dfd8, 0x8c8f92, 0x2c2f36, 0xa82c2c, 0x5b7fb0, 0xbfa878, 0x3c4a5e, 0x4f7f86, 0x7a8a56, 0xc27438, 0x7a4e86, 0x6a3448, 0xd0a03c,
        ];
        Rgba[] colors = [home, home.Scaled(0.9f), away, .. others.Select(Rgba.Hex)];
        var shirts = new Texture("shirts", colors.Length, 1) { HasMipmaps = false };
        PixelMap.Fill(shirts, (column, _) => colors[column]);
        return shirts;
    }

    private static void Draw(Spectator person, bool isOnGrass, Span<byte> pixels)
    {
        var metresWide = isOnGrass ? GrassWidth : SeatWidth;
        for (var row = 0; row < Height; row++)
        {
            for (var column = 0; column < Width; column++)
            {
                var sum = Vector4.Zero;
                for (var sample = 0; sample < SamplesAcross * SamplesAcross; sample++)
                {
                    var (right, down) = ((sample % SamplesAcross) + 0.5f, (sample / SamplesAcross) + 0.5f);
                    var x = (((column + (right / SamplesAcross)) / Width) - 0.5f) * metresWide;
                    var y = (1 - ((row + (down / SamplesAcross)) / Height)) * CrowdRows.PersonHeight;
                    sum += See(person.Pieces, x, y) is { W: > 0 } seen ? seen : isOnGrass ? ShadeOnGrass(x, y) : Vector4.Zero;
                }
                var color = sum / (SamplesAcross * SamplesAcross) * 255;
                var at = ((row * Width) + column) * 4;
                (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = ((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)color.W);
            }
        }
    }

    private static Vector4 ShadeOnGrass(float x, float y)
    {
        var fromMiddle = (x * x / (0.36f * 0.36f)) + ((y - 0.07f) * (y - 0.07f) / (0.08f * 0.08f));
        return new Vector4(0, 0, 0, 0.5f * Ease.Smooth(1, 0.3f, fromMiddle));
    }

    /// <summary>The shaded colour of the nearest body part at this point, or transparent if there is none.</summary>
    [MethodImpl(Grain.Hot)]
    private static Vector4 See(ReadOnlySpan<Spectator.Piece> person, float x, float y)
    {
        var (nearest, color) = (float.MinValue, Vector4.Zero);
        foreach (ref readonly var piece in person)
        {
            var (wayX, wayY) = (piece.To.X - piece.From.X, piece.To.Y - piece.From.Y);
            var along = Math.Clamp((((x - piece.From.X) * wayX) + ((y - piece.From.Y) * wayY)) / ((wayX * wayX) + (wayY * wayY) + 1e-6f), 0, 1);
            var (besideX, besideY) = (x - piece.From.X - (wayX * along), y - piece.From.Y - (wayY * along));
            var widest = MathF.Max(piece.RadiusFrom, piece.RadiusTo);
            if ((besideX * besideX) + (besideY * besideY) >= widest * widest)
            {
                continue;
            }
            // Test the ends too, for limbs that point at the viewer.
            foreach (var share in (ReadOnlySpan<float>)[along, 0, 1])
            {
                var centre = Vector3.Lerp(piece.From, piece.To, share);
                var radius = Ease.Mix(piece.RadiusFrom, piece.RadiusTo, share);
                var (awayX, awayY) = (x - centre.X, y - centre.Y);
                var depth = (radius * radius) - (awayX * awayX) - (awayY * awayY);
                if (depth > 0 && centre.Z + MathF.Sqrt(depth) is var z && z > nearest)
                {
                    nearest = z;
                    var facing = Vector3.Dot(new Vector3(awayX, awayY, z - centre.Z) / radius, Light);
                    var shade = piece.Shade * (0.28f + (0.72f * MathF.Max(0, facing)));
                    color = new Vector4(0, 0, 0, 1) { [(int)piece.Ink] = shade };
                }
            }
        }
        return color;
    }
}

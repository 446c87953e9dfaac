using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>One man's head.</summary>
/// <param name="Shape">Number of the head's mesh, from 0.</param>
public sealed record Face(int Shape, Color Skin, Color HairColor, HairStyle Hair, BeardStyle Beard)
{
    public const int Shapes = 5;

    private static readonly Color[] Skins =
    [
        Tone(0.70f, 0.47f, 0.35f), Tone(0.56f, 0.36f, 0.25f), Tone(0.44f, 0.27f, 0.17f), Tone(0.33f, 0.19f, 0.115f),
        Tone(0.22f, 0.12f, 0.075f), Tone(0.13f, 0.07f, 0.045f),
    ];

    private static readonly Color[] Hairs =
        [Tone(0.015f, 0.012f, 0.010f), Tone(0.03f, 0.018f, 0.012f), Tone(0.09f, 0.045f, 0.02f), Tone(0.30f, 0.19f, 0.08f), Tone(0.22f, 0.07f, 0.025f)];

    /// <summary>The same face for the same number, on every machine.</summary>
    public static Face Of(int number)
    {
        // Neighbouring numbers belong to team-mates: a multiplier far from any small cycle keeps them apart.
        var mixed = (uint)(number + 1) * 2654435761;
        var skin = (int)((mixed >> 8) % (uint)Skins.Length);
        var hairColor = (int)((mixed >> 12) % (skin < 2 ? (uint)Hairs.Length : 2));
        return new Face(
            (int)((mixed >> 16) % Shapes), Skins[skin], Hairs[hairColor], (HairStyle)((mixed >> 20) % 5), (BeardStyle)((mixed >> 24) % 4));
    }

    private static Color Tone(float r, float g, float b) => new(MathF.Sqrt(r), MathF.Sqrt(g), MathF.Sqrt(b));
}

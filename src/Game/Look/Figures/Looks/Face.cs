using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The appearance of a player's head.</summary>
/// <param name="Shape">The index of the head mesh.</param>
public sealed record Face(int Shape, Color Skin, Color HairColor, HairStyle Hair, BeardStyle Beard)
{
    public const int Shapes = 5;

    // Face numbers run from light to dark, with this many per skin tone.
    private const int FacesOfOneTone = 12;

    private static readonly Color[] Skins =
        [Tone(0.46f, 0.275f, 0.19f), Tone(0.43f, 0.25f, 0.165f), Tone(0.31f, 0.17f, 0.105f), Tone(0.21f, 0.11f, 0.066f), Tone(0.115f, 0.058f, 0.036f)];

    private static readonly Color[] Hairs =
        [Tone(0.012f, 0.010f, 0.009f), Tone(0.03f, 0.018f, 0.012f), Tone(0.09f, 0.045f, 0.02f), Tone(0.28f, 0.17f, 0.07f), Tone(0.20f, 0.06f, 0.022f)];

    /// <summary>Builds a face from the numbers in a player's record.</summary>
    /// <param name="number">The face number, starting at 1.</param>
    public static Face Of(int number, int hairType, int mesh)
    {
        number = Math.Max(0, number - 1);
        var tone = Math.Min(number / FacesOfOneTone, Skins.Length - 1);
        // Only the lightest skin tone uses the full range of hair colours.
        var hair = Hairs[((number * 5) + hairType) % (tone == 0 ? Hairs.Length : 2)];
        return new Face(Math.Abs(mesh) % Shapes, Skins[tone], hair, (HairStyle)(Math.Abs(hairType) % 5), (BeardStyle)(((number * 3) + mesh) % 4));
    }

    private static Color Tone(float r, float g, float b) => new(MathF.Sqrt(r), MathF.Sqrt(g), MathF.Sqrt(b));
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A word of a decision on a plate whose colour says for whom it speaks.</summary>
public sealed class CallPlate : Graphic
{
    private Text? text;

    /// <summary>Orange speaks for out, green against it, yellow leaves it to the umpire on the field.</summary>
    public void Show(string words, string color)
    {
        Color = World.Interface.Styles.Color(color);
        text ??= Object.RequireComponent<Text>("Text");
        text.Value = words;
        Object.SetActive(true);
    }

    protected override void Draw(Brush brush, Area area) => brush.Plate(area, Color, 4);
}

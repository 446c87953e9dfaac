using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One call of a review, on a plate whose colour shows which side it favours.</summary>
public sealed class CallPlate : Graphic
{
    private Text? text;

    /// <summary>Orange points to out, green to not out, and yellow is umpire's call.</summary>
    public void Show(string words, string color)
    {
        Color = World.Interface.Styles.Color(color);
        text ??= Object.RequireComponent<Text>("Text");
        text.Value = words;
        Object.SetActive(true);
    }

    protected override void Draw(Brush brush, Area area) => brush.Plate(area, Color, 4);
}

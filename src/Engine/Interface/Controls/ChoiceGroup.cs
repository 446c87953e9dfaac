namespace Sulvaret.Engine.Interface;

/// <summary>
/// Holds buttons of which one is chosen or has the focus, and draws their plates: the light one slides to its new place,
/// and a button takes its light ink when the plate has come half-way.
/// </summary>
public sealed class ChoiceGroup : Graphic
{
    private const float SlideTime = 0.12f;

    private Button? chosen;
    private Area from;
    private Area now;
    private double start;

    /// <summary>The button that the light plate covers by now.</summary>
    internal Button? Covered { get; private set; }

    protected override void OnDisabled() => chosen = Covered = null;

    protected internal override void Draw(Brush brush, Area area)
    {
        var next = FindChosen();
        if (next != chosen)
        {
            // Coming onto the screen, the plate is where it belongs at once.
            (from, start) = chosen is null ? (default, double.MinValue) : (now, World.Clock.RealTime);
            chosen = next;
        }
        foreach (var child in Transform.Children)
        {
            if (child.Object.IsActiveSelf && child.Object.GetComponent<Button>() is { } button
                && child.Object.GetComponent<Element>() is { IsOutOfView: false } element)
            {
                button.DrawPlate(brush, element.OwnBounds, isLight: false);
            }
        }
        Covered = chosen;
        if (chosen is null)
        {
            return;
        }
        var to = chosen.Object.RequireComponent<Element>().OwnBounds;
        var progress = start == double.MinValue ? 1 : World.Interface.Motion.Progress(start, SlideTime);
        now = Area.Between(from, to, progress);
        chosen.DrawPlate(brush, now, isLight: true);
        if (progress < 0.5f)
        {
            Covered = null;
        }
    }

    private Button? FindChosen()
    {
        Button? found = null;
        foreach (var child in Transform.Children)
        {
            if (child.Object.IsActiveSelf && child.Object.GetComponent<Button>() is { IsLight: true } button)
            {
                found = button;
            }
        }
        return found;
    }
}

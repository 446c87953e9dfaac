namespace Sulvaret.Engine.Interface;

/// <summary>
/// Draws the backgrounds of a group of buttons, one of which is selected or focused. The highlight slides between them,
/// and a button switches to its highlighted ink when the slide is halfway there.
/// </summary>
public sealed class ChoiceGroup : Graphic
{
    private const float SlideTime = 0.12f;

    private Button? chosen;
    private Area from;
    private Area now;
    private double start;

    /// <summary>The button that the highlight currently covers.</summary>
    internal Button? Covered { get; private set; }

    protected override void OnDisabled() => chosen = Covered = null;

    protected internal override void Draw(Brush brush, Area area)
    {
        var next = FindChosen();
        if (next != chosen)
        {
            // When the group first appears, the highlight starts in place instead of sliding.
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

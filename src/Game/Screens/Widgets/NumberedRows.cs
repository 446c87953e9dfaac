using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A list to choose from during play, by number key or with up, down and confirm. The highlighted row is the one that confirm selects.</summary>
public sealed class NumberedRows : Component, IFrameStep
{
    private readonly List<Button> rows = [];
    private int chosen;
    private StickPush stick;
    private double shownAt;

    public void FrameStep()
    {
        FindRows();
        // Ignore input while a screen is open over the match.
        if (rows.Count == 0 || World.Interface.Focus is not null)
        {
            return;
        }
        var input = World.Input;
        chosen = Math.Clamp(chosen + StepOf(input), 0, rows.Count - 1);
        var isPad = input.LastDevice == InputDevice.Gamepad;
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].IsChosen = i == chosen;
            rows[i].Object.RequireComponent<Text>("Number").Value = !isPad ? (i + 1).ToString() : i == chosen ? "A" : "";
        }
        // A double press that brings up the list must not choose from it.
        if ((input.TakePress(Key.PadSouth) || input.TakePress(Key.Enter) || input.TakePress(Key.Space))
            && World.Clock.RealTime - shownAt >= BowlingControls.DoublePress)
        {
            rows[chosen].Click();
        }
    }

    protected override void OnEnabled()
    {
        (chosen, shownAt) = (0, World.Clock.RealTime);
        // A stick still held from aiming doesn't move the selection.
        stick.Follow(new Vector2(0, MathF.Sign(World.Input.LeftStick.Y)));
    }

    private void FindRows()
    {
        rows.Clear();
        foreach (var child in Transform.Children)
        {
            if (child.Object.IsActiveSelf && child.Object.GetComponent<Button>() is { } button)
            {
                rows.Add(button);
                button.Key = Key.D0 + rows.Count;
            }
        }
    }

    /// <returns>-1, 0 or 1.</returns>
    private int StepOf(InputState input)
    {
        var last = stick.Direction;
        var push = stick.Follow(new Vector2(0, input.LeftStick.Y)) != last ? -(int)stick.Direction.Y : 0;
        return push + (input.TakePress(Key.Down) || input.TakePress(Key.PadDown) ? 1 : 0)
            - (input.TakePress(Key.Up) || input.TakePress(Key.PadUp) ? 1 : 0);
    }
}

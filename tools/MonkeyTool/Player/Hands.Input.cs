namespace Sulvaret.MonkeyTool;

/// <summary>Presses, clicks and drags, as input events spread over frames.</summary>
internal sealed partial class Hands
{
    /// <summary>Presses a button by its shortcut, by focus and confirm, or by a click. A hasty press is followed at once by another.</summary>
    private IEnumerable<int> Press(Button button, bool isHasty)
    {
        note("press " + button.Object.Path);
        var (way, key) = (random.Next(4), random.Next(2) == 0 ? button.Key : button.PadKey);
        if (way == 0 && key != Key.None)
        {
            return Tap(key);
        }
        Input.MovePointer(sight.PointOn(button));
        if (isHasty && random.Next(3) == 0)
        {
            // A click and a key in the same frame.
            Input.PressPointer();
            Input.ReleasePointer();
            return Tap(Pick(UsualKeys));
        }
        var after = !isHasty ? [] : random.Next(2) == 0 ? Click() : Tap(Pick([Key.Enter, Key.Escape, Key.Space]));
        return (way == 1 && world.Interface.Focus is not null ? Wait(1).Concat(Confirm(button)) : Click()).Concat(after);
    }

    private IEnumerable<int> Confirm(Button button)
    {
        foreach (var frame in world.Interface.Focus == button ? Tap(Pick([Key.Enter, Key.PadSouth])) : Click())
        {
            yield return frame;
        }
    }

    private IEnumerable<int> Click()
    {
        Input.PressPointer();
        if (random.Next(4) > 0)
        {
            yield return 0;
        }
        Input.ReleasePointer();
        yield return 0;
    }

    private IEnumerable<int> Drag(Vector2 from, Vector2 to)
    {
        note($"drag {from:F0} to {to:F0}");
        Input.MovePointer(from);
        Input.PressPointer();
        for (int step = 1, steps = random.Next(1, 12); step <= steps; step++)
        {
            yield return 0;
            Input.MovePointer(Vector2.Lerp(from, to, (float)step / steps));
        }
        Input.ReleasePointer();
        yield return 0;
    }

    private IEnumerable<int> Tap(Key key, Key other = Key.None)
    {
        Key[] keys = [.. new[] { key, other }.Where(static one => one != Key.None)];
        note("key " + string.Join('+', keys));
        Array.ForEach(keys, Input.ReleaseKey);
        Array.ForEach(keys, one => Input.PressKey(one));
        yield return 0;
        Array.ForEach(keys, Input.ReleaseKey);
    }

    private IEnumerable<int> Script(ScriptedPlayer player, int frames)
    {
        for (var frame = 0; frame < frames && GamePlayController.Existing is not null; frame++)
        {
            // The scripted player expects a loaded match.
            if (!GameManager.Instance.IsLoading && world.Interface.Screens.Top?.Name is null or "ThirdUmpire")
            {
                player.Act();
            }
            yield return 0;
        }
    }

    private IEnumerable<int> Rest() => Wait(random.Next(10) == 0 ? random.Next(120) : random.Next(12));

    private static IEnumerable<int> Wait(int frames) => Enumerable.Repeat(0, frames);

    private void LetGo()
    {
        Array.ForEach(AllKeys, Input.ReleaseKey);
        Input.ReleasePointer();
        Input.LeftStick = Input.RightStick = Vector2.Zero;
    }
}

namespace Sulvaret.Engine.Interface;

/// <content>A screen that has gone fades over what came after it. What is left of it is a picture and answers nothing.</content>
public sealed partial class UserInterface
{
    private const float LeavingTime = 0.1f;

    private readonly List<(Element Screen, int From, int To)> screens = [];
    private readonly List<Leaver> leavers = [];
    private (Element Screen, int Place, int From)? open;

    /// <summary>Takes from the last frame's picture the screens that are no longer shown.</summary>
    private void KeepLeavers()
    {
        var list = world.Graphics.Overlay;
        // A load may hold the picture still, and they would stand in it.
        var isLoading = Screens.Top is { Layer: ScreenLayer.Loading };
        foreach (var (screen, from, to) in screens)
        {
            if (!isLoading && (screen.IsDestroyed || !screen.Object.IsActiveInHierarchy) && !HasPicture(list.Items[from..to]))
            {
                leavers.Add(new Leaver([.. list.Items[from..to]], [.. list.Clips], world.Clock.RealTime));
            }
        }
        screens.Clear();
    }

    /// <summary>Pictures belong to the scene, which may be gone, and without them a screen would fall to pieces before it fades.</summary>
    private static bool HasPicture(ReadOnlySpan<DrawItem> items)
    {
        foreach (ref readonly var item in items)
        {
            if (item.Kind == DrawKind.Picture)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Remembers which part of the picture belongs to a screen: everything up to the first element outside it.</summary>
    private void NoteScreen(Element? next, int place)
    {
        var drawn = world.Graphics.Overlay.Items.Length;
        if (open is { } screen && (next is null || next.Holder < screen.Place))
        {
            screens.Add((screen.Screen, screen.From, drawn));
            open = null;
        }
        if (open is null && next is not null && (next.GetComponent<FocusScope>() is not null || next.GetComponent<Entrance>() is not null))
        {
            open = (next, place, drawn);
        }
    }

    private void DrawLeavers()
    {
        // They leave in the order in which they came.
        while (leavers.Count > 0 && world.Clock.RealTime - leavers[0].Since >= LeavingTime)
        {
            leavers.RemoveAt(0);
        }
        var list = world.Graphics.Overlay;
        foreach (var leaver in leavers)
        {
            list.Opacity = 1 - ((float)(world.Clock.RealTime - leaver.Since) / LeavingTime);
            foreach (var item in leaver.Items)
            {
                // It would hide what comes.
                if (item.Kind != DrawKind.Backdrop)
                {
                    list.Repeat(item, leaver.Clips[item.Clip]);
                }
            }
        }
    }

    private sealed record Leaver(DrawItem[] Items, Area[] Clips, double Since);
}

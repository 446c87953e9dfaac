namespace Sulvaret.Engine.Interface;

/// <content>Fades a closed screen out over its successor, using a copy of its draw items that ignores input.</content>
public sealed partial class UserInterface
{
    private const float LeavingTime = 0.1f;

    private readonly List<(Element Screen, int From, int To)> screens = [];
    private readonly List<Leaver> leavers = [];
    private (Element Screen, int Place, int From)? open;

    /// <summary>
    /// Copies the last frame's draw items for screens that are no longer shown, so that they can fade out.
    /// </summary>
    private void KeepLeavers()
    {
        var list = world.Graphics.Overlay;
        // Loading can stall the frame, which would freeze a half-faded screen on display.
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

    /// <summary>Screens with bitmaps do not fade: the bitmaps belong to the scene, which may already be gone.</summary>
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

    /// <summary>Records which draw items belong to a screen: all of them up to the first element outside it.</summary>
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
        // The oldest always finishes fading first.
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
                // A backdrop would hide the incoming screen.
                if (item.Kind != DrawKind.Backdrop)
                {
                    list.Repeat(item, leaver.Clips[item.Clip]);
                }
            }
        }
    }

    private sealed record Leaver(DrawItem[] Items, Area[] Clips, double Since);
}

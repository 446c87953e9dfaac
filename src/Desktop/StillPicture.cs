using System.Runtime.InteropServices;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Desktop;

/// <summary>Knows the last frame, so that a menu at rest is not drawn again: in software that takes all cores.</summary>
internal sealed class StillPicture
{
    private readonly List<DrawItem> items = [];
    private readonly List<Area> clips = [];
    private (int Width, int Height) size;

    /// <summary>Whether this frame shows nothing but an interface, and the same as the last.</summary>
    public bool Holds(World world, (int Width, int Height) window)
    {
        var overlay = world.Graphics.Overlay;
        var isSame = world.Graphics.Cameras.IsEmpty && window == size
            && overlay.Items.SequenceEqual(CollectionsMarshal.AsSpan(items)) && overlay.Clips.SequenceEqual(CollectionsMarshal.AsSpan(clips));
        if (!isSame)
        {
            items.Clear();
            items.AddRange(overlay.Items);
            clips.Clear();
            clips.AddRange(overlay.Clips);
            size = window;
        }
        return isSame;
    }
}

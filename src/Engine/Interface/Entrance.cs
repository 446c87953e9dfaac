using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>Slides its element in whenever it is shown.</summary>
public sealed class Entrance : Component
{
    /// <summary>The starting offset, in reference pixels.</summary>
    public Vector2 From { get; set; }

    /// <summary>Seconds to wait before sliding in, used to stagger columns.</summary>
    public float Delay { get; set; }

    protected override void OnEnabled()
    {
        if (World.HasViewer)
        {
            World.Interface.Motion.Enter(Object.RequireComponent<Element>(), From, delay: Delay);
        }
    }
}

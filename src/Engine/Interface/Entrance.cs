using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>Slides its element in whenever it is shown.</summary>
public sealed class Entrance : Component
{
    /// <summary>Where it comes from, in reference pixels.</summary>
    public Vector2 From { get; set; }

    /// <summary>Seconds after the screen: columns follow each other.</summary>
    public float Delay { get; set; }

    protected override void OnEnabled()
    {
        if (World.HasViewer)
        {
            World.Interface.Motion.Enter(Object.RequireComponent<Element>(), From, delay: Delay);
        }
    }
}

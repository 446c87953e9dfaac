using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Graphics;

/// <summary>A component that a camera can see.</summary>
public abstract class Drawable : Component
{
    public bool CastsShadow { get; set; }

    /// <summary>
    /// Its object moves with the physics steps: the picture then shows it between the last two steps, which keeps
    /// motion even at any frame rate.
    /// </summary>
    public bool MovesInSteps { get; set; }

    /// <summary>Radius of a soft dark patch on the ground below, which holds the thing down where no shadow does; 0 for none.</summary>
    public float ContactShadow { get; set; }

    protected override void OnEnabled() => World.Graphics.Add(this);

    protected override void OnDisabled() => World.Graphics.Remove(this);
}

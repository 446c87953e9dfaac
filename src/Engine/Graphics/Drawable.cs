using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Graphics;

/// <summary>A component that a camera can see.</summary>
public abstract class Drawable : Component
{
    public bool CastsShadow { get; set; }

    /// <summary>
    /// True if the object moves in physics steps. It is then drawn interpolated between the last two steps, which keeps
    /// motion smooth at any frame rate.
    /// </summary>
    public bool MovesInSteps { get; set; }

    /// <summary>
    /// Radius of a soft dark patch underneath, which grounds the object where it casts no shadow; 0 for no patch.
    /// </summary>
    public float ContactShadow { get; set; }

    protected override void OnEnabled() => World.Graphics.Add(this);

    protected override void OnDisabled() => World.Graphics.Remove(this);
}

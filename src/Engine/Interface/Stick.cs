using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>An on-screen stick that feeds two named axes; arrow keys and a gamepad's stick move it too.</summary>
public sealed class Stick : Component
{
    public string HorizontalAxis { get; set; } = "";

    public string VerticalAxis { get; set; } = "";

    /// <summary>Lets go of the knob, which returns to the middle.</summary>
    public void Centre()
    {
        World.Input.SetAxis(HorizontalAxis, 0);
        World.Input.SetAxis(VerticalAxis, 0);
    }
}

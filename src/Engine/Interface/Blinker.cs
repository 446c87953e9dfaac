using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>Fades a hint out and in again to catch the eye. With reduced motion it stays steady.</summary>
public sealed class Blinker : Component, IFrameStep
{
    /// <summary>Real seconds before the first blink, so that the hint can be read.</summary>
    private const float _delay = 2.5f;

    /// <summary>Fades per real second; a blink is two of them.</summary>
    private const float _blinkRate = 1.1f;

    private Element element = null!;
    private double since;

    public void FrameStep()
    {
        var fades = (float)(World.Clock.RealTime - since - _delay) * _blinkRate;
        if (fades > 0)
        {
            var faded = World.Interface.Motion.IsReduced ? 0 : 1 - MathF.Abs((fades % 2) - 1);
            // The fourth power keeps the hint readable for most of each blink.
            element.Opacity = 1 - MathF.Pow(faded, 4);
        }
    }

    protected override void OnCreated() => element = Object.RequireComponent<Element>();

    protected override void OnEnabled() => since = World.Clock.RealTime;

    protected override void OnDisabled() => element.Opacity = 1;
}

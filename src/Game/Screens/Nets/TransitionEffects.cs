using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Fades the nets in from dark between two balls, which softens the players' jump back to their marks.</summary>
public sealed class TransitionEffects : Graphic
{
    /// <summary>In real seconds.</summary>
    private const float Length = 0.3f;

    private const float Darkest = 0.8f;

    private double since = double.MinValue;

    public void OnTransitionBegin() => since = World.Clock.RealTime;

    protected override void OnStarted()
    {
        if (GameManager.Instance.IsNets && GamePlayController.Existing is { } nets)
        {
            nets.Display.FieldReset += OnTransitionBegin;
        }
    }

    protected override void Draw(Brush brush, Area area)
    {
        if (World.Clock.RealTime - since < Length && !World.Interface.Motion.IsReduced)
        {
            brush.Plate(area, World.Interface.Styles.Color("Night") with { A = Darkest * (1 - World.Interface.Motion.Progress(since, Length)) });
        }
    }
}

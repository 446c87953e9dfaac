using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// A fallback camera that circles the ground when no other is active, such as between the arrival and the first ball. It isn't rendered
/// while another camera covers it.
/// </summary>
internal sealed class VenueFlight : Component, IFrameStep
{
    private const int BehindAll = -1000;
    private const float DegreesASecond = 3.5f;
    private const float Radius = 64;
    private const float Height = 15;

    private float seconds;

    public static void Build(SceneObject venue)
    {
        var flight = new SceneObject("VenueFlight", venue);
        flight.AddComponent(new Camera { FieldOfView = 48, Order = BehindAll });
        flight.AddComponent<VenueFlight>();
    }

    protected override void OnEnabled() => FrameStep();

    public void FrameStep()
    {
        seconds += World.Interface.IsSceneFrozen ? 0 : World.Clock.RealFrameTime;
        var heading = 215 + (seconds * DegreesASecond);
        var eye = (GroundPlan.Outward(heading) * Radius) + new Vector3(0, Height + (5 * MathF.Sin(seconds * 0.12f)), 0);
        Transform.Position = eye;
        // Across the pitch towards the far stands, a little to the side of the middle.
        Transform.LookAt((GroundPlan.Outward(heading + 150) * 30) + new Vector3(0, 5, 0));
    }
}

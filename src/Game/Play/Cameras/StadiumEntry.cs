namespace Sulvaret.Game;

/// <summary>
/// The opening flight: down from the sky over the stands, then slowly round the ground. It runs in real time, because screens are
/// open and the match may be paused.
/// </summary>
public sealed class StadiumEntry : Component, IFrameStep
{
    private const float FlightTime = 7;
    private const float DegreesASecond = 0.7f;
    private const float Radius = 83;
    private const float Height = 34;

    // How much further out and higher up the flight starts.
    private const float Away = 70;
    private const float Above = 75;

    private float seconds;
    private float heading = 224;

    public void FrameStep()
    {
        seconds += World.Clock.RealFrameTime;
        heading += World.Interface.IsSceneFrozen ? 0 : World.Clock.RealFrameTime * DegreesASecond;
        Show();
    }

    protected override void OnEnabled() => Show();

    private void Show()
    {
        var left = World.Interface.IsSceneFrozen ? 0 : MathF.Pow(1 - MathF.Min(1, seconds / FlightTime), 3);
        Transform.Position = Vector3.Transform(
            new Vector3(0, Height + (left * Above), Radius + (left * left * Away)), Turn.FromAngles(0, heading - (left * 25)));
        Transform.LookAt(new Vector3(0, left * 12, 0));
    }
}

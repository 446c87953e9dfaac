namespace Sulvaret.Game;

/// <summary>
/// Keeps a cutaway camera on while everyone gets ready, until something is pressed, the bowler runs in or its time is up. It then
/// deactivates its object, revealing the match camera again.
/// </summary>
internal sealed class SideGlance(float seconds) : Component, IFrameStep
{
    private double since;

    private static GamePlayController Match => GamePlayController.Instance;

    public float Seconds => (float)(World.Clock.Time - since);

    /// <summary>Progress from 0 to 1.</summary>
    public float Share => Math.Clamp(Seconds / seconds, 0, 1);

    public void FrameStep()
    {
        var input = World.Input;
        if (Seconds >= seconds || input.HasPress || input.LeftStick != Vector2.Zero || Match.m_BowlerController.IsRunningUp
            || World.Interface.Screens.IsAnythingOpen)
        {
            Object.SetActive(false);
        }
    }

    protected override void OnEnabled()
    {
        since = World.Clock.Time;
        Match.Display.IsAside = true;
    }

    protected override void OnDisabled()
    {
        if (GamePlayController.Existing is { } match)
        {
            match.Display.IsAside = false;
        }
    }
}

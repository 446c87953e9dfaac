namespace Sulvaret.Game;

/// <summary>
/// Lets a camera look at something other than play while everybody gets ready: until anything is pressed, the bowler runs in,
/// or its time is up. Then its object goes off, and the match's own camera is seen again.
/// </summary>
internal sealed class SideGlance(float seconds) : Component, IFrameStep
{
    private double since;

    private static GamePlayController Match => GamePlayController.Instance;

    public float Seconds => (float)(World.Clock.Time - since);

    /// <summary>From 0 to 1.</summary>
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

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Scrolls the credits in a loop. The player can also drag them.</summary>
public sealed class CreditsComponent : Component, IFrameStep
{
    // Reference pixels a second.
    private const float creditSpeed = 44;
    private const float TimeToRead = 2.5f;

    private ScrollList scrollRect = null!;
    private float rest;

    void IFrameStep.FrameStep()
    {
        if (scrollRect.IsHeld || World.Interface.Motion.IsReduced)
        {
            return;
        }
        rest -= World.Clock.RealFrameTime;
        if (rest > 0)
        {
            return;
        }
        if (scrollRect.Position >= scrollRect.End)
        {
            Restart();
        }
        else
        {
            scrollRect.Velocity = creditSpeed;
        }
    }

    protected override void OnCreated() => scrollRect = Object.RequireComponent<ScrollList>();

    protected override void OnEnabled() => Restart();

    private void Restart()
    {
        scrollRect.MoveTo(0);
        rest = TimeToRead;
    }
}

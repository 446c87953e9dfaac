using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Moves speed and swing out of the batting controls' way: while the player bats they show what the computer bowls, small
/// and in the upper right corner.
/// </summary>
public sealed class DeliveryDisplay : Component, IFrameStep
{
    private const float Margin = 48;
    private const float UnderStrip = 160;
    private const float Gap = 8;
    private const float SmallWidth = 272;

    [Child("SpeedProgressBarBG")]
    private readonly Element speed = null!;

    [Child("SwingOrSpinBG")]
    private readonly Element swing = null!;

    private (float? Left, float? Bottom, float? Width) speedPlace;
    private (float? Left, float? Bottom) swingPlace;
    private bool isAside;

    protected override void OnCreated()
    {
        speedPlace = (speed.Left, speed.Bottom, speed.Width);
        swingPlace = (swing.Left, swing.Bottom);
    }

    public void FrameStep()
    {
        if (GameManager.Instance.isUserBatting == isAside)
        {
            return;
        }
        isAside = !isAside;
        (speed.Left, speed.Bottom, speed.Width) = isAside ? (null, null, SmallWidth) : speedPlace;
        (swing.Left, swing.Bottom) = isAside ? (null, null) : swingPlace;
        speed.Top = swing.Top = isAside ? UnderStrip : null;
        swing.Right = isAside ? Margin : null;
        speed.Right = isAside ? Margin + Gap + swing.Width : null;
    }
}

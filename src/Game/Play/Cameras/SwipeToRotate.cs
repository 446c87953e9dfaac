using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

/// <summary>
/// Lets the player look round the field from the crease with a swipe, the arrow keys or the stick. A swipe across the whole
/// screen is one full turn.
/// </summary>
public sealed class SwipeToRotate : Component, IFrameStep
{
    private const float DegreesASecond = 120;
    private const float TowardsBowler = 180;

    private bool isLooking;
    private float yaw;
    private float lastTouch;

    void IFrameStep.FrameStep()
    {
        if (GamePlayController.Instance.checkFieldEnabled != isLooking)
        {
            (isLooking, yaw) = (!isLooking, TowardsBowler);
            if (GetComponent<CameraLookat>() is { } lookat)
            {
                lookat.Enabled = !isLooking;
            }
        }
        if (!isLooking)
        {
            return;
        }
        var input = World.Input;
        var touch = input.PointerPosition.X / input.WindowSize.X;
        if (input.IsPointerHeld && !input.IsPointerPressed)
        {
            yaw += (lastTouch - touch) * 360;
        }
        lastTouch = touch;
        var push = (input.IsHeld(Key.Right) ? 1 : 0) - (input.IsHeld(Key.Left) ? 1 : 0) + input.LeftStick.X;
        yaw += push * DegreesASecond * World.Clock.RealFrameTime;
        Transform.Rotation = Turn.FromAngles(new Vector3(0, yaw, 0));
    }
}

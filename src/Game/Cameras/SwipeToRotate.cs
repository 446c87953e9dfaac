/*
 * Turns the batting camera with the pointer while the field check is open. A press remembers where
 * it began and switches CameraLookat off, which would otherwise compete for the rotation; the
 * release switches it on again.
 */
using System.Numerics;

namespace Sulvaret.Game;

/// <summary>Lets the player look round the field from the crease: one swipe over the screen turns him once round.</summary>
public sealed class SwipeToRotate : Component, IFrameStep
{
    private bool isTouchDown;
    private float touchStart = 0.5f;

    void IFrameStep.FrameStep()
    {
        if (!GamePlayController.Instance.checkFieldEnabled || !GameManager.Instance.IsSwipeControlActive)
        {
            return;
        }
        var input = World.Input;
        var x = input.PointerPosition.X / input.WindowSize.X;
        if (input.IsPointerReleased)
        {
            End();
        }
        else if (input.IsPointerHeld)
        {
            if (!isTouchDown)
            {
                Begin(x);
            }
            // Each swipe starts at a yaw of 180, down the pitch, whatever the view before it. From
            // 0.3 to 0.8 of the width gives -0.5 * 360 + 180 = 0, straight behind.
            Transform.Rotation = Turn.FromAngles(new Vector3(0, ((touchStart - x) * 360) + 180, 0));
        }
    }

    private void Begin(float x)
    {
        touchStart = x;
        isTouchDown = true;
        SetLookatEnabled(false);
    }

    private void End()
    {
        isTouchDown = false;
        SetLookatEnabled(true);
    }

    private void SetLookatEnabled(bool value)
    {
        if (GetComponent<CameraLookat>() is { } lookat)
        {
            lookat.Enabled = value;
        }
    }
}

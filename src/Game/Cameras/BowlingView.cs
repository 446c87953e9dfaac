using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Timing;

namespace Sulvaret.Game;

/// <summary>
/// The view down the pitch from high behind the bowler, from where a ball is seen to travel. It pulls back to take in his
/// run-up and closes in on the pitch as he comes to the crease, or while a player aims.
/// </summary>
public sealed class BowlingView : Component, ILateTickable
{
    private const float PitchFieldOfView = 9.4f;
    private const float AimingFieldOfView = 11.5f;
    private const float RunUpFieldOfView = 20;

    private static readonly Vector3 Pitch = new(0, 0.5f, 1.2f);
    private static readonly Vector3 RunUp = new(0, 0.5f, -6);

    private Camera camera = null!;
    private float zoomVelocity;

    public bool isEnabled => Object.IsActiveInHierarchy;

    protected override void OnCreated() => camera = Object.RequireComponent<Camera>();

    /// <summary>Frames the next delivery at once.</summary>
    public void Begin()
    {
        zoomVelocity = 0;
        Show(FindFieldOfView());
    }

    public void LateTick() =>
        Show(Damping.Step(camera.FieldOfView, FindFieldOfView(), ref zoomVelocity, 0.5f, World.Clock.FrameTime));

    private static float FindFieldOfView()
    {
        var bowler = GamePlayController.Instance.m_BowlerController;
        if (GameManager.Instance.IsPlayerBowling && bowler.m_BowlerDeliveryState < BowlerController.BowlerDeliveryState.kStartBowling)
        {
            return AimingFieldOfView;
        }
        // 12 m behind the crease nothing has changed yet; at the crease the pitch fills the picture.
        var share = Math.Clamp((-9 - bowler.Transform.Position.Z) / 12, 0, 1);
        return float.Lerp(PitchFieldOfView, RunUpFieldOfView, share);
    }

    private void Show(float fieldOfView)
    {
        camera.FieldOfView = fieldOfView;
        var share = Math.Clamp((fieldOfView - AimingFieldOfView) / (RunUpFieldOfView - AimingFieldOfView), 0, 1);
        Transform.LookAt(Vector3.Lerp(Pitch, RunUp, share));
    }
}

using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Timing;

namespace Sulvaret.Game;

/// <summary>
/// The view down the pitch from behind the bowler's arm. It is wide enough for his run-up and closes in on the pitch as
/// he comes to the crease.
/// </summary>
public sealed class BowlingView : Component, ILateTickable
{
    private const float PitchFieldOfView = 9.4f;

    private static readonly Vector3 Aim = new(0, 0.5f, 1.2f);

    private Camera camera = null!;
    private float runUpFieldOfView = 16;
    private float zoomVelocity;

    public bool isEnabled => Object.IsActiveInHierarchy;

    protected override void OnCreated()
    {
        camera = Object.RequireComponent<Camera>();
        Transform.LookAt(Aim);
    }

    /// <summary>Makes room for the run-up of a kind of bowler.</summary>
    public void Frame(BowlerController.BowlerType kind)
    {
        runUpFieldOfView = kind switch
        {
            BowlerController.BowlerType.kOffSpin or BowlerController.BowlerType.kLegSpin => 13,
            BowlerController.BowlerType.kMedium or BowlerController.BowlerType.kMediumFast => 15,
            _ => 16,
        };
        camera.FieldOfView = runUpFieldOfView;
        zoomVelocity = 0;
    }

    public void LateTick()
    {
        var bowler = GamePlayController.Instance.m_BowlerController.Transform.Position;
        // 12 m behind the crease nothing has changed yet; at the crease the pitch fills the picture.
        var share = Math.Clamp((-9 - bowler.Z) / 12, 0, 1);
        var wanted = float.Lerp(PitchFieldOfView, runUpFieldOfView, share);
        camera.FieldOfView = Damping.Step(camera.FieldOfView, wanted, ref zoomVelocity, 0.5f, World.Clock.FrameTime);
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Zooms its camera to keep a target framed. It never opens wider than the camera's initial field of view.
/// </summary>
public sealed class CamAutoZoom : Component, ILateTickable
{
    private const float Narrowest = 3;

    public SceneObject? target;

    /// <summary>Half the size in metres to keep in the picture.</summary>
    public float m_BoundSize = 1;
    public float m_FovAdjustTime = 0.15f;
    public bool zoomEnabled;

    private Camera camera = null!;
    private float initialFieldOfView;
    private float m_FovAdjustVelocity;

    public bool isEnabled => Object.IsActiveInHierarchy;

    protected override void OnCreated()
    {
        camera = Object.RequireComponent<Camera>();
        initialFieldOfView = camera.FieldOfView;
    }

    /// <param name="isZoomedBefore">Frame it at once.</param>
    public void setTarget(SceneObject target, bool isZoomedBefore)
    {
        this.target = target;
        if (isZoomedBefore)
        {
            zoomEnabled = true;
            Zoom(isSmooth: false);
        }
    }

    public void Reset()
    {
        camera.FieldOfView = initialFieldOfView;
        m_FovAdjustVelocity = 0;
        zoomEnabled = false;
    }

    public void LateTick() => Zoom(isSmooth: true);

    private void Zoom(bool isSmooth)
    {
        if (!zoomEnabled || target is null)
        {
            return;
        }
        var wanted = Math.Clamp(
            2 * AngleOf(m_BoundSize, Vector3.Distance(Transform.Position, target.Position)),
            Narrowest, initialFieldOfView);
        camera.FieldOfView = isSmooth
            ? Damping.Step(camera.FieldOfView, wanted, ref m_FovAdjustVelocity, m_FovAdjustTime, World.Clock.FrameTime)
            : wanted;
    }

    /// <summary>Half the height in metres that a picture of a high ball needs to tell where it will come down.</summary>
    internal static float RoomAround(Vector3 ball, float onTheGround) => onTheGround + (MathF.Max(0, ball.Y) * 0.5f);

    /// <summary>Below a high ball, so that the ground stays in the picture.</summary>
    internal static Vector3 MiddleOf(Vector3 ball) => ball with { Y = ball.Y * 0.62f };

    /// <summary>Degrees under which a size is seen from a distance.</summary>
    internal static float AngleOf(float size, float distance) => MathF.Atan2(size, distance) * 180 / MathF.PI;
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Zooms its camera to keep a target framed. It never opens wider than the camera's initial field of view.
/// </summary>
public sealed class CamAutoZoom : Component, ILateTickable
{
    private const float Narrowest = 3;

    public SceneObject? target;

    /// <summary>Half the size of the area to keep in view, in metres.</summary>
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

    /// <param name="isZoomedBefore">True to frame the target immediately.</param>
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

    /// <summary>The half height, in metres, that a view of a high ball needs to show where it will land.</summary>
    internal static float RoomAround(Vector3 ball, float onTheGround) => onTheGround + (MathF.Max(0, ball.Y) * 0.5f);

    /// <summary>An aim point below a high ball, so that the ground stays in view.</summary>
    internal static Vector3 MiddleOf(Vector3 ball) => ball with { Y = ball.Y * 0.62f };

    /// <summary>The angle, in degrees, that a size subtends at a distance.</summary>
    internal static float AngleOf(float size, float distance) => MathF.Atan2(size, distance) * 180 / MathF.PI;
}

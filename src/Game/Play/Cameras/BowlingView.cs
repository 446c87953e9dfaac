using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// The view down the pitch through a long lens, which makes both bowler and batsman look large. It frames everything from the
/// front rows of the stand down to the bowler, zooming in as he runs up and then with the ball.
/// </summary>
public sealed class BowlingView : Component, ILateTickable
{
    // Fractions of the screen covered by the score bar and the timing meter.
    private const float Above = 0.14f;
    private const float Below = 0.07f;

    /// <summary>The bowler's end of the pitch.</summary>
    private const float Crease = 10.4f;

    /// <summary>The nearest point shown while aiming. Any nearer and the waiting bowler's head would be in the way.</summary>
    private const float BowlersStumps = 8.5f;

    private const float Widest = 16;
    private const float ClosingTime = 0.3f;

    /// <summary>The zoom stops following the ball here; no delivery bounces any shorter.</summary>
    private const float LastBounce = 1;

    private static readonly Vector3 FirstRows = new(0, 2.2f, 87);

    /// <summary>Metres of ground around the bowler's feet that can be cropped to make the batsman larger.</summary>
    public float Spared;

    private Camera eye = null!;
    private float velocity;

    public bool isEnabled => Object.IsActiveInHierarchy;

    protected override void OnCreated() => eye = Object.RequireComponent<Camera>();

    /// <summary>Frames the next delivery at once.</summary>
    public void Begin()
    {
        velocity = 0;
        Frame(FindAngle());
    }

    public void LateTick() =>
        Frame(Damping.Step(eye.FieldOfView, FindAngle(), ref velocity, ClosingTime, World.Clock.FrameTime));

    /// <summary>Keeps the stand at the same place on screen, whatever the field of view.</summary>
    private void Frame(float angle)
    {
        eye.FieldOfView = angle;
        Transform.Rotation = Turn.FromAngles(AngleDown(FirstRows.Z, FirstRows.Y) + (angle * (0.5f - Above)), 0);
    }

    private float FindAngle()
    {
        var span = AngleDown(MathF.Min(FindNearest() + Spared, LastBounce), 0) - AngleDown(FirstRows.Z, FirstRows.Y);
        return MathF.Min(span / (1 - Above - Below), Widest);
    }

    /// <summary>The z of the nearest point on the ground that must be visible.</summary>
    private float FindNearest()
    {
        var match = GamePlayController.Instance;
        var bowler = match.m_BowlerController;
        if (match.m_BallController.mb_IsBallReleased)
        {
            return Math.Clamp(match.m_BallController.Transform.Position.Z, -Crease, LastBounce);
        }
        // While the player aims, frame the pitch rather than the bowler.
        var isAiming = GameManager.Instance.IsPlayerBowling && !bowler.IsRunningUp;
        return isAiming ? -BowlersStumps : Math.Clamp(bowler.Transform.Position.Z, Transform.Position.Z + 1, -Crease);
    }

    private float AngleDown(float z, float y) =>
        MathF.Atan((Transform.Position.Y - y) / (z - Transform.Position.Z)) * 180 / MathF.PI;
}

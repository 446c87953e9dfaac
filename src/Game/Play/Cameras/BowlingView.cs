using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// The view down the pitch through a long lens, which makes bowler and batsman both large. It holds all from the first rows
/// of the stand down to whoever comes: it closes in with the bowler, and after the release with the ball.
/// </summary>
public sealed class BowlingView : Component, ILateTickable
{
    // Shares of the picture that the score bar and the timing meter cover.
    private const float Above = 0.14f;
    private const float Below = 0.07f;

    /// <summary>The bowler's end of the pitch.</summary>
    private const float Crease = 10.4f;

    /// <summary>Lower, and the head of a bowler who waits would be in the way.</summary>
    private const float BowlersStumps = 8.5f;

    private const float Widest = 16;
    private const float ClosingTime = 0.3f;

    /// <summary>Where a ball that comes may leave the picture below: no delivery bounces before.</summary>
    private const float LastBounce = 1;

    private static readonly Vector3 FirstRows = new(0, 2.2f, 87);

    /// <summary>Metres of ground round the bowler's feet that need not be seen, so that the batsman is larger.</summary>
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

    /// <summary>The stand keeps its place in the picture, however wide it is.</summary>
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

    /// <summary>Along the pitch, the nearest point of the ground that must be seen.</summary>
    private float FindNearest()
    {
        var match = GamePlayController.Instance;
        var bowler = match.m_BowlerController;
        if (match.m_BallController.mb_IsBallReleased)
        {
            return Math.Clamp(match.m_BallController.Transform.Position.Z, -Crease, LastBounce);
        }
        // Who aims looks at the pitch, from where he will see the ball land.
        var isAiming = GameManager.Instance.IsPlayerBowling && !bowler.IsRunningUp;
        return isAiming ? -BowlersStumps : Math.Clamp(bowler.Transform.Position.Z, Transform.Position.Z + 1, -Crease);
    }

    private float AngleDown(float z, float y) =>
        MathF.Atan((Transform.Position.Y - y) / (z - Transform.Position.Z)) * 180 / MathF.PI;
}

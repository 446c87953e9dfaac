namespace Sulvaret.Game;

/// <summary>
/// The view down the pitch from above the bowler's shoulder. It backs away for his run-up, comes in with him, and stands
/// still when he lets go of the ball.
/// </summary>
public sealed class BowlingView : Component, ILateTickable
{
    /// <summary>Down to the umpire's boots, up to the first rows of the stand opposite.</summary>
    public const float FieldOfView = 17.5f;

    private const float Height = 5.1f;
    private const float Pitch = 6.9f;
    private const float Place = -31;

    /// <summary>Metres ahead at which a man is in the picture from head to foot.</summary>
    private const float RoomForBowler = 16;

    private float velocity;

    public bool isEnabled => Object.IsActiveInHierarchy;

    /// <summary>Frames the next delivery at once.</summary>
    public void Begin()
    {
        velocity = 0;
        Transform.Place(new Vector3(0, Height, FindPlace()), Turn.FromAngles(Pitch, 0));
    }

    public void LateTick()
    {
        var position = Transform.Position;
        Transform.Position = position with
        {
            Z = Damping.Step(position.Z, FindPlace(), ref velocity, 0.35f, World.Clock.FrameTime),
        };
    }

    private static float FindPlace()
    {
        // Who aims looks at the pitch, from where he will see the ball land.
        var bowler = GamePlayController.Instance.m_BowlerController;
        var isAiming = GameManager.Instance.IsPlayerBowling && !bowler.IsRunningUp;
        return isAiming ? Place : MathF.Min(Place, bowler.Transform.Position.Z - RoomForBowler);
    }
}

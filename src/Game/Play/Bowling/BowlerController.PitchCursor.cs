namespace Sulvaret.Game;

/// <summary>The cursor on the pitch. Only the player moves it, and it waits for him where he had it before.</summary>
public sealed partial class BowlerController
{
    public const float kPitchPointMovementSpeed = 10;

    private const float kPitchCursorSensitivity = 0.2f;

    // Where it may go, metres from the middle of the pitch.
    private const float NarrowestPitchPoint = -0.85f;
    private const float WidestPitchPoint = 0.85f;
    private const float ShortestForSpin = 1.5f;

    private float mf_PitchPointMovementSpeed = kPitchPointMovementSpeed;
    private Vector3 pitchPointStart;
    private Vector3? playersMark;

    private void MovePitchCursor(float step)
    {
        var stick = new Vector2(Input.Axis("H_BowlDir"), Input.Axis("V_BowlDir"));
        if (stick != Vector2.Zero && !GamePlay.transitionController.isTransitionShowed)
        {
            var cursor = GamePlay.m_PitchCursor.Transform;
            cursor.Position = Move(cursor.Position, stick, step);
            playersMark = cursor.Position;
        }
    }

    private Vector3 Move(Vector3 place, Vector2 way, float step)
    {
        if (way.Length() > 1)
        {
            way = Vector2.Normalize(way);
        }
        place.X += way.X * step * mf_PitchPointMovementSpeed * kPitchCursorSensitivity;
        place.Z += way.Y * step * mf_PitchPointMovementSpeed;
        place.X = Math.Clamp(place.X, NarrowestPitchPoint, WidestPitchPoint);
        place.Z = Math.Clamp(place.Z, IsSpinner ? ShortestForSpin : 0, pitchPointFarthest);
        return place;
    }
}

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

    /// <summary>How it drifts once it is let go: there must be time to say where the ball is to pitch.</summary>
    private float Creep => 1 - (m_BowlerStats!.bowlingSkill * 0.01f);

    private void MovePitchCursor(float step)
    {
        var stick = new Vector2(Input.Axis("H_BowlDir"), Input.Axis("V_BowlDir"));
        if (stick != Vector2.Zero && !GamePlay.transitionController.isTransitionShowed)
        {
            var cursor = GamePlay.m_PitchCursor.Transform;
            cursor.Position = Move(cursor.Position, stick, step);
            playersMark = cursor.Position;
        }
<<<<<<< HEAD
=======
        else if (!mb_IsCursorBounced && stick != Vector2.Zero)
        {
            cursor.Position = Move(place, stick, step);
            mf_HorJoyStickOppDir = stick.X * World.Random.Range(0, 100) < 50 ? -Creep : Creep;
            mf_VerJoyStickOppDir = stick.Y * World.Random.Range(0, 100) < 50 ? Creep : -Creep;
            return;
        }
        var drift = new Vector2(mf_HorJoyStickOppDir, mf_VerJoyStickOppDir);
        if (drift == Vector2.Zero)
        {
            return;
        }
        if (mb_IsCursorBounced && MathF.Max(toLeftCorner, toRightCorner) > BounceReleaseDistance)
        {
            mb_IsCursorBounced = false;
            (mf_HorJoyStickOppDir, mf_VerJoyStickOppDir) = (drift.X * Creep, drift.Y * Creep);
        }
        cursor.Position = Move(place, drift, step);
>>>>>>> main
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

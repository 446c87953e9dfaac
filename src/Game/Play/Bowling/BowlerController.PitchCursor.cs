namespace Sulvaret.Game;

/// <summary>The cursor on the pitch, which the player pushes and which drifts when he does not.</summary>
public sealed partial class BowlerController
{
    public const float kPitchPointMovementSpeed = 10;

    private const float kPitchCursorSensitivity = 0.2f;

    // Metres. It bounces back from the far corners, and listens to the player again once it is well away.
    private const float CornerBounceDistance = 0.2f;
    private const float BounceReleaseDistance = 5;

    // Where it may go, metres from the middle of the pitch.
    private const float NarrowestPitchPoint = -0.85f;
    private const float WidestPitchPoint = 0.85f;
    private const float ShortestForSpin = 1.5f;

    // The way that it drifts, faster for a poorer bowler.
    private float mf_HorJoyStickOppDir;
    private float mf_VerJoyStickOppDir;
    private float mf_PitchPointMovementSpeed = kPitchPointMovementSpeed;
    private bool mb_IsCursorBounced;
    private Vector3 pitchPointStart;

    /// <summary>How it drifts once it is let go: there must be time to say where the ball is to pitch.</summary>
    private float Creep => 1 - (m_BowlerStats!.bowlingSkill * 0.01f);

    private void MovePitchCursor(float step)
    {
        if (GamePlay.transitionController.isTransitionShowed)
        {
            // It waits until it can be seen.
            return;
        }
        var cursor = GamePlay.m_PitchCursor.Transform;
        var place = cursor.Position;
        var toLeftCorner = MathUtilities.GetDistanceExcludingYAxis(place, new Vector3(NarrowestPitchPoint, 0, pitchPointFarthest));
        var toRightCorner = MathUtilities.GetDistanceExcludingYAxis(place, new Vector3(WidestPitchPoint, 0, pitchPointFarthest));
        var stick = new Vector2(Input.Axis("H_BowlDir"), Input.Axis("V_BowlDir"));
        if (toLeftCorner <= CornerBounceDistance || toRightCorner <= CornerBounceDistance)
        {
            mf_HorJoyStickOppDir = toLeftCorner <= CornerBounceDistance ? -1 : 1;
            mf_VerJoyStickOppDir = -1;
            mb_IsCursorBounced = true;
        }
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

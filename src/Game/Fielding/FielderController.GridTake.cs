namespace Sulvaret.Game;

/// <summary>Takes from where he stands, or a step or two aside: a grid of cells around him names the motion for each.</summary>
public sealed partial class FielderController
{
    private const int Columns = 21;
    private const int Rows = 10;
    private const float SideStep = 0.3f;
    private const float SideStepMargin = 0.1f;
    private const float LatestCloseCatch = -0.1f;
    private const float TooLateAtShortLeg = -0.04f;

    /// <summary>Catches at short leg and silly point after which short leg holds no more, while the computer bats.</summary>
    private const int MostShortLegCatches = 1;

    private bool isMiss;
    private bool isShortLegMiss;

    /// <summary>The cell that a point lies in, or -1.</summary>
    public int GetColliderGridIndex(Vector3 point)
    {
        objectForIntersection.Position = point;
        var cube = ColliderCube;
        if (!cube.Bounds.Overlaps(IntersectionProbe.Bounds))
        {
            return -1;
        }
        // From the cube's +x side and upwards; the sphere may touch while its centre is a little outside.
        var local = cube.Transform.InversePoint(point) - cube.Centre;
        var column = (int)MathF.Floor((0.5f - (local.X / cube.Size.X)) * Columns);
        var row = (int)MathF.Floor(((local.Y / cube.Size.Y) + 0.5f) * Rows);
        if (column is < 0 or >= Columns || row is < 0 or >= Rows)
        {
            return -1;
        }
        var cell = (row * Columns) + column + 1;
        return cell <= GameDataReader.Instance.getFielderStaticGridLayoutCount ? cell : -1;
    }

    private bool catchBallInGrid(Vector3 point, float timeAvailable, int cell)
    {
        var home = Transform.Position;
        var tables = GameDataReader.Instance;
        var layout = tables.GetFielderStaticGridAnimLayout(cell);
        var take = Pick(layout);
        var place = home;
        var movementTime = 0f;
        var steps = GroundDistanceTo(point) / SideStep;
        if (steps > 1 && m_FielderType is < FielderType.Gully2 or > FielderType.SillyPoint)
        {
            var way = new Vector3(point.X - home.X, 0, point.Z - home.Z);
            way = Vector3.Normalize(way);
            for (var step = steps; step > 0; step--)
            {
                Transform.Position = home + (way * (step * SideStep));
                var seenFromThere = GetColliderGridIndex(point);
                if (seenFromThere <= 0 || seenFromThere >= GamePlay.m_FieldingManager.MAX_SIZE_FIELDER_GRID_COUNT)
                {
                    continue;
                }
                var other = tables.GetFielderStaticGridAnimLayout(seenFromThere);
                var time = step * SideStep / kDefaultSideRunningSpeed;
                if (Pick(other) is { } otherTake && timeAvailable >= otherTake.perfectTime + time + SideStepMargin)
                {
                    // Hands are before the body.
                    (layout, take, place, movementTime) = (other, otherTake, Transform.Position - (Transform.Forward * HandsAhead), time);
                    break;
                }
            }
            Transform.Position = home;
        }
        if (take is null)
        {
            return false;
        }
        if (movementTime > 0)
        {
            m_AnimatorController.SetTrigger("TriggerSideRunFromIdle");
        }
        m_HandType = (HandType)Motion(take.animId).handType;
        if (mb_IsCatch && isCloseFielder && timeAvailable - take.perfectTime - movementTime < LatestCloseCatch)
        {
            isActivated = false;
        }
        isMiss = isCloseFielder && layout.ShouldMiss;
        isShortLegMiss = layout.SillyPointShortLegMiss;
        isActivated &= !isMiss;
        StartTake(place, TriggerOf(take.animId), take.perfectTime, timeAvailable, layout.canMirror, true);
        return isActivated;
    }

    private GameDataReader.AnimInfo? Pick(GameDataReader.FielderStaticGridAnimLayout layout) =>
        layout.animInfo.Count == 0 ? null : MathUtilities.getRandomFromList(randomGuid, layout.animInfo);

    /// <summary>A take that the fielding manager asks of everybody.</summary>
    public void PlayFielderGridAnimation(float timeAvail, Vector3 intersectionpoint)
    {
        var cell = GetColliderGridIndex(intersectionpoint);
        m_IntersectionPoint = intersectionpoint;
        if (cell < 1 || GameDataReader.Instance.GetFielderStaticGridAnimLayout(cell) is not { animInfo.Count: > 0 } layout)
        {
            return;
        }
        m_AnimatorController.SetBool("MirrorAnimation", layout.canMirror);
        var trigger = TriggerOf(Pick(layout)!.animId);
        var perfectTime = layout.animInfo[0].perfectTime;
        World.Sequences.Start(
            timeAvail < perfectTime ? WaitAndTake(0, 0, trigger) : WaitAndTake(timeAvail, perfectTime, trigger),
            Segment.Physics, SequenceTag);
    }

    protected override void BeginTake(string trigger, float perfectTime, float left, bool isGridCatch)
    {
        if (mb_IsCatch && m_FielderType == FielderType.ShortLeg && !GameManager.Instance.isUserBatting
            && GamePlay.m_MatchInfo.CurrentInnings.sillyPointOrShortLegCatches > MostShortLegCatches)
        {
            isShortLegMiss = true;
        }
        if (IsFumble(left - perfectTime))
        {
            isActivated = false;
            mb_CheckBallIntersectionDistance = false;
            mb_IsCatch = false;
            CommentaryManager.Instance.isCaught = false;
            m_AnimatorController.Speed = 1;
            if (IsAtShortLeg && !mb_IsFielderRunning)
            {
                bodyCollider.Enabled = true;
                trigger = "TriggerShield";
            }
            mb_IsFielderRunning = false;
            m_AnimatorController.SetTrigger(trigger);
            return;
        }
        if (isMiss)
        {
            isActivated = false;
            mb_IsFielderRunning = false;
            PlayTake(trigger, perfectTime, left);
            return;
        }
        base.BeginTake(trigger, perfectTime, left, isGridCatch);
    }

    /// <summary>Close to the bat some balls are too hard or too quick to hold.</summary>
    private bool IsFumble(float slack)
    {
        var force = GamePlay.m_BallController.force;
        return (IsAtShortLeg && (force > Defines.SillypointAndShortLegMaxFieldingForce || isShortLegMiss
                || (slack < TooLateAtShortLeg && !mb_IsFielderRunning)))
            || (IsSlip && force > Defines.SlipFielderMaxFieldingForce);
    }

    /// <summary>The ball has reached the meeting point: the last bit of its way is into his hand.</summary>
    private void WatchBall()
    {
        var replay = ReplayManager.Instance;
        var range = IsRunOutReplay && replay.replayData.catchPoint != Vector3.Zero ? TakeRangeInReplay : TakeRange;
        if (HasBallCome(range) && (!replay.isReplay || IsRunOutReplay))
        {
            MoveBallToHand();
        }
    }
}

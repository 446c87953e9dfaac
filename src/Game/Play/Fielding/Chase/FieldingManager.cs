using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Sends fielders after a ball hit into the field, and relays commands to all of them.</summary>
public sealed partial class FieldingManager : Component, IFixedTickable
{
    private const float CelebrationDelay = 0.2f;

    /// <summary>The outfielders in scene order.</summary>
    public FielderController[] m_Fielders = [];

    /// <summary>True if the first fielder sent only reaches the ball at the boundary.</summary>
    public bool mb_IsBoundary;

    /// <summary>Where the first fielder sent meets the ball.</summary>
    public Vector3 BallFielderIntersectionPoint;

    /// <summary>The ball's state at that point.</summary>
    public Ball.SimulatedBallData SimulatedBallData;

    /// <summary>Exclusive upper bound for catch grid cell numbers.</summary>
    public int MAX_SIZE_FIELDER_GRID_COUNT = 210;

    /// <summary>The clock time at which the current path starts.</summary>
    private double contactTime;

    /// <summary>Seconds the ball has been on its path. Fielders are sent slightly after the hit.</summary>
    public float TimeSinceContact => (float)(World.Clock.Time - contactTime);

    public bool isEnabled => Object.IsActiveInHierarchy;

    private static GamePlayController GamePlay => GamePlayController.Instance;

    protected override void OnCreated()
    {
        m_Fielders = [.. Object.GetComponentsBelow<FielderController>()];
        MAX_SIZE_FIELDER_GRID_COUNT = GameDataReader.Instance.getFielderStaticGridLayoutCount;
    }

    /// <summary>Resets the fielders for the next delivery.</summary>
    public void Reset()
    {
        mb_IsBoundary = false;
        path = null;
        isChoosing = false;
        foreach (var fielder in m_Fielders)
        {
            fielder.Reset();
        }
    }

    /// <param name="timeToRelease">Seconds until the ball leaves the bowler's hand.</param>
    public void OnBowlingStarted(float timeToRelease)
    {
        foreach (var fielder in m_Fielders)
        {
            fielder.OnBowlingStarted(timeToRelease);
        }
    }

    /// <summary>Stops the other fielders once someone has the ball.</summary>
    /// <param name="sender">The fielder with the ball; null if it is lying at the stumps or has run for byes.</param>
    public void OnBallCollection(SceneObject? sender)
    {
        NoteCollection(sender);
        foreach (var fielder in m_Fielders)
        {
            if (fielder.Object != sender)
            {
                fielder.StopBallChase(false);
            }
        }
        GamePlay.m_KeeperController?.stopBallChase();
    }

    private void NoteCollection(SceneObject? sender)
    {
        if (sender is not null && GamePlay.BallInPlay is { Fielder: "" } ball)
        {
            ball.Fielder = Array.Find(m_Fielders, fielder => fielder.Object == sender)?.m_FielderType.ToString()
                ?? (sender == GamePlay.m_KeeperController?.Object ? "keeper" : "bowler");
        }
    }

    public void PlayWicketCelebrationAnim(SceneObject? wicketTaker)
    {
        if (GamePlay.m_BowlerController is { mb_IsNoBall: true } or { mb_IsFreeHit: true })
        {
            return;
        }
        foreach (var fielder in m_Fielders)
        {
            World.Sequences.Start(fielder.PlayWicketCelebrationAnim(wicketTaker, CelebrationDelay), Segment.Frame, fielder.Name);
        }
    }

    public void PlayAppealAnimation()
    {
        if (!ReplayManager.Instance.isReplay)
        {
            SoundManager.Instance.PlayGameSFX("lbw" + World.Random.Range(1, 3), false);
        }
        foreach (var fielder in m_Fielders)
        {
            fielder.PlayAppealAnimation();
        }
    }

    public void PlayResetIdleAnimation()
    {
        foreach (var fielder in m_Fielders)
        {
            fielder.PlayAnimation(FielderController.AnimationIndex.kIdleReset);
        }
    }

    /// <summary>Assigns players to the outfielders, in order.</summary>
    public void SetFielderAttributes(IReadOnlyList<PlayerDataBase.PlayerDetails> players)
    {
        for (var i = 0; i < Math.Min(players.Count, m_Fielders.Length); i++)
        {
            m_Fielders[i].SetFielderAttributes(players[i]);
        }
    }

    public bool isFielderInPlace(FielderController.FielderType type)
    {
        foreach (var fielder in m_Fielders)
        {
            if (fielder.m_FielderType == type)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>The fielding position of the fielder who owns a body collider.</summary>
    public FielderController.FielderType getFielderType(Collider collider)
    {
        foreach (var fielder in m_Fielders)
        {
            if (fielder.bodyCollider == collider)
            {
                return fielder.m_FielderType;
            }
        }
        return FielderController.FielderType.None;
    }

    public void EnableFieldersCollider() => SetGridCollidersEnabled(true);

    public void DisableFieldersCollider() => SetGridCollidersEnabled(false);

    /// <summary>Has every outfielder react, using his own catch grid, to a ball that will reach a point after the given time.</summary>
    public void ResolvefielderAnimation(float time, Vector3 ballPos)
    {
        foreach (var fielder in m_Fielders)
        {
            fielder.PlayFielderGridAnimation(time, ballPos);
        }
    }

    /// <summary>Poses the outfielders as they were when the ball was thrown. The lists are in fielder order.</summary>
    public void SetFielderForReplay_RunOut(
        List<Vector3> positions, List<Quaternion> rotations, List<int> animNameHashes, List<float> animNormalizedTimes, List<string> animNames)
    {
        for (var i = 0; i < m_Fielders.Length && i < positions.Count; i++)
        {
            m_Fielders[i].Transform.Place(positions[i], rotations[i]);
            m_Fielders[i].m_AnimatorController.Play(animNameHashes[i], animNormalizedTimes[i]);
        }
    }

    private void SetGridCollidersEnabled(bool isEnabled)
    {
        foreach (var fielder in m_Fielders)
        {
            fielder.ColliderCube.Enabled = isEnabled;
        }
    }
}

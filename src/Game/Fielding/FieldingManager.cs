using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Sends fielders after a ball that went into the field, and speaks to all of them at once.</summary>
public sealed partial class FieldingManager : Component
{
    /// <summary>The outfielders in scene order.</summary>
    public FielderController[] m_Fielders = [];

    /// <summary>The first fielder sent meets the ball at the boundary.</summary>
    public bool mb_IsBoundary;

    /// <summary>Where the first fielder sent meets the ball.</summary>
    public Vector3 BallFielderIntersectionPoint;

    /// <summary>Chooses who goes for a ball that was sent into the field, and sends them; one man is weighed a frame.</summary>
    /// <param name="data">The ball's path after the contact; read until the choice is made.</param>
    /// <param name="isKeeperFielding">The keeper goes for an edge.</param>
    public IEnumerator<Wait> SetBallData(
        List<Ball.SimulatedBallData> data, int firstBounceIndex, bool isKeeperFielding, bool isDummy) =>
        throw new NotImplementedException();

    /// <summary>The place of the fielder whose body a collider is.</summary>
    public FielderController.FielderType getFielderType(Collider collider) => throw new NotImplementedException();

    /// <summary>Poses the outfielders as they stood when one of them threw; lists in their own order.</summary>
    public void SetFielderForReplay_RunOut(
        List<Vector3> positions, List<Quaternion> rotations, List<int> animNameHashes, List<float> animNormalizedTimes, List<string> animNames) =>
        throw new NotImplementedException();

    public void OnBlobShadowActive(bool enable, bool bIsFourDirectional, float size) => throw new NotImplementedException();

    public void Reset() => throw new NotImplementedException();

    /// <param name="sender">Who has the ball; none when it lies at the stumps or ran for byes.</param>
    public void OnBallCollection(SceneObject? sender) => throw new NotImplementedException();

    public void PlayWicketCelebrationAnim(SceneObject? wicketTaker) => throw new NotImplementedException();

    public void PlayAppealAnimation() => throw new NotImplementedException();

    public void PlayResetIdleAnimation() => throw new NotImplementedException();

    public void OnBowlingStarted() => throw new NotImplementedException();

    public bool isFielderInPlace(FielderController.FielderType type) =>
        Array.Exists(m_Fielders, fielder => fielder.m_FielderType == type);
}

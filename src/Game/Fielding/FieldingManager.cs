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

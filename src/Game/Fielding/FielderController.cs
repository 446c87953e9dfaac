namespace Sulvaret.Game;

/// <summary>One of the nine outfielders.</summary>
public sealed partial class FielderController : FielderControllerBase
{
    public FielderType m_FielderType = FielderType.None;

    public FielderStats? m_FielderStats;

    /// <summary>In [0, 1]: all of this delivery's choices of his come from it, so that a replay repeats them.</summary>
    public float randomGuid;

    public Vector3 m_InitialPosition;

    public bool isCloseFielder => m_FielderType is >= FielderType.LegSlip1 and <= FielderType.SillyPoint;

    public void Reset() => throw new NotImplementedException();

    /// <summary>Puts him on a place of the field, where he stands before each delivery.</summary>
    public void SetInitialParameters(Vector3 position, FielderType type) => throw new NotImplementedException();

    /// <param name="random">His recorded random number.</param>
    public void setFielderDataForReplay(Vector3 position, FielderType type, float random) => throw new NotImplementedException();

    public override bool ActivateFielder(
        FieldingManager.IntersectionInfo intersectionData, List<Ball.SimulatedBallData> data, int firstBounceIndex, bool isBowlerFielding) =>
        throw new NotImplementedException();

    public override void catchTheBall() => throw new NotImplementedException();
}

namespace Sulvaret.Game;

/// <summary>
/// Everyone's position and animation when a fielder released a throw. Fielders are in the fielding manager's order, and the
/// striker comes before the non-striker.
/// </summary>
public sealed class RunOutData
{
    public List<Vector3> fielderPositions = [];
    public List<Quaternion> fielderRotations = [];
    public List<int> fielderAnimNameHash = [];
    public List<float> fielderAnimNormalizedTime = [];
    public List<string> fielderAnimName = [];
    public Vector3 bowlerPosition;
    public Quaternion bowlerRotation;
    public int bowlerAnimNameHash;
    public float bowlerAnimNormalizedTime;
    public string bowlerAnimName = "";
    public List<Vector3> batsmanPosition = [];
    public List<Quaternion> batsmanRotation = [];
    public List<int> batsmanAnimNameHash = [];
    public List<float> batsmanAnimNormalizedTime = [];
    public List<string> batsmanAnimName = [];
    public Vector3 keeperPosition;
    public Quaternion keeperRotation;
    public int keeperAnimNameHash;
    public float keeperAnimNormalizedTime;
    public string keeperAnimName = "";
    public Vector3 ballThrowPosition;
    public Ball.ThrowType ballThrowType;

    internal RunnersTrack Runners { get; } = new();
}

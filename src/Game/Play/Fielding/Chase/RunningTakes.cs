namespace Sulvaret.Game;

/// <summary>The animations a running fielder can use to take the ball, by its height.</summary>
internal sealed class RunningTakes
{
    private const float SlowBall = 10;
    private const float DeepField = 40;

    // Seconds late: beyond the first the fielder slides for the ball, and beyond the second he dives.
    private const float LateOnFeet = 0.225f;
    private const float LateSliding = 0.25f;

    private static readonly int[] Dive = [(int)FielderController.AnimationIndex.kRunDivePickThrowRightDirection];
    private static readonly int[] Slide = [(int)FielderController.AnimationIndex.kSlidePickTurnRightSide];

    private static readonly WorldLocal<RunningTakes> OfWorld = new();

    private readonly IReadOnlyList<GameDataReader.FielderRunningAnimLayout> bands = GameDataReader.Instance.GetFielderRunningAnimLayout;
    private readonly int[][] onFeet;

    private RunningTakes() => onFeet = [.. bands.Select(band => band.pickRightOrLeftAnimations.Except(Dive).Except(Slide).ToArray())];

    public static RunningTakes Current => OfWorld.GetOrCreate(static () => new RunningTakes());

    /// <summary>Index of the first band that contains the height, or -1.</summary>
    public int FindBand(float height)
    {
        for (var i = 0; i < bands.Count; i++)
        {
            if (height >= bands[i].minHeight && height < bands[i].maxHeight)
            {
                return i;
            }
        }
        return -1;
    }

    public GameDataReader.FielderRunningAnimLayout this[int band] => bands[band];

    /// <summary>Pick-ups to the side. The fielder only slides or dives for a fast ball that would otherwise beat him.</summary>
    /// <param name="distance">Metres the fielder has to run.</param>
    /// <param name="timeAvailable">Seconds until the ball arrives.</param>
    public IReadOnlyList<int> GetSidePickUps(int band, in Ball.SimulatedBallData meeting, float distance, float timeAvailable)
    {
        var late = FielderControllerBase.FindEarliestTake(distance, FielderControllerBase.Motion(onFeet[band][0])) - timeAvailable;
        if (late <= LateOnFeet || meeting.vel.Length() < SlowBall)
        {
            return onFeet[band];
        }
        var isDeep = GroundPlan.FromMiddle(meeting.pos) >= DeepField;
        var stretch = isDeep && late <= LateSliding ? Slide : Dive;
        return bands[band].pickRightOrLeftAnimations.Contains(stretch[0]) ? stretch : onFeet[band];
    }
}

namespace Sulvaret.Game;

/// <summary>The motions with which a running man may meet a ball, by its height.</summary>
internal sealed class RunningTakes
{
    private const float SlowBall = 10;
    private const float DeepField = 40;

    // Seconds after the ball: later than this on his feet he slides for it, and later still he dives.
    private const float LateOnFeet = 0.225f;
    private const float LateSliding = 0.25f;

    private static readonly int[] Dive = [(int)FielderController.AnimationIndex.kRunDivePickThrowRightDirection];
    private static readonly int[] Slide = [(int)FielderController.AnimationIndex.kSlidePickTurnRightSide];

    private static readonly WorldLocal<RunningTakes> OfWorld = new();

    private readonly IReadOnlyList<GameDataReader.FielderRunningAnimLayout> bands = GameDataReader.Instance.GetFielderRunningAnimLayout;
    private readonly int[][] onFeet;

    private RunningTakes() => onFeet = [.. bands.Select(band => band.pickRightOrLeftAnimations.Except(Dive).Except(Slide).ToArray())];

    public static RunningTakes Current => OfWorld.GetOrCreate(static () => new RunningTakes());

    /// <summary>The first band that holds a height, or -1.</summary>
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

    /// <summary>Pick-ups to the side. He throws himself only at a fast ball that would be past him otherwise.</summary>
    /// <param name="distance">Metres that he has to run.</param>
    /// <param name="timeAvailable">Seconds until the ball is there.</param>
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

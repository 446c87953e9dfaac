namespace Sulvaret.Game;

/// <summary>The motions with which a running man may meet a ball, by its height. Some tire the eye and are used up.</summary>
internal sealed class RunningTakes
{
    private const int DivePickThrow = (int)FielderController.AnimationIndex.kRunDivePickThrowRightDirection;
    private const int SlidePickTurn = (int)FielderController.AnimationIndex.kSlidePickTurnRightSide;
    private const float SlowBall = 10;
    private const float DeepField = 40;

    private static readonly WorldLocal<RunningTakes> OfWorld = new();

    private readonly IReadOnlyList<GameDataReader.FielderRunningAnimLayout> bands = GameDataReader.Instance.GetFielderRunningAnimLayout;
    private readonly List<int>[] sidePickUps;

    private RunningTakes() => sidePickUps = [.. bands.Select(band => band.pickRightOrLeftAnimations.ToList())];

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

    /// <summary>Pick-ups to the side. Dives and slides that once looked wrong for a ball are gone until the game ends.</summary>
    public IReadOnlyList<int> GetSidePickUps(int band, in Ball.SimulatedBallData meeting)
    {
        var left = sidePickUps[band];
        if (meeting.vel.Length() < SlowBall)
        {
            left.Remove(DivePickThrow);
            left.Remove(SlidePickTurn);
        }
        if (MathUtilities.GetDistanceExcludingYAxis(meeting.pos, Vector3.Zero) < DeepField)
        {
            left.Remove(SlidePickTurn);
        }
        return left;
    }
}

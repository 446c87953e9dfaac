namespace Sulvaret.Game;

public sealed partial class StatsManager
{
    public List<WagonWheelData> WagonWheelDataFirstInning = [];
    public List<WagonWheelData> WagonWheelDataSecondInning = [];
    public List<WagonWheelData> WagonWheelDataThirdInning = [];
    public List<WagonWheelData> WagonWheelDataFourthInning = [];

    /// <summary>How the ball left the bat on the last hit.</summary>
    public Vector3 initialVelocityFV;
    public Vector3 initialPositionFV;

    /// <summary>The batting side's records before a simulation; play replaces a list's records, it never changes them.</summary>
    public List<BatsmanController.BatsmanStats> currentBattingStatDetailsFirstInning = [];
    public List<BatsmanController.BatsmanStats> currentBattingStatDetailsSecondInning = [];
    public int currentBattingBallsFaced;
    public int currentBattingBallsToSimulate;
    public int currentBattingRunsToSimulate;
    public int ballsToSimulate;

    public void setWagonWheelDataInitials(Vector3 velocity, Vector3 position) =>
        (initialVelocityFV, initialPositionFV) = (velocity, position);

    public void setWagonWheelDataScore(ScoredBall ball)
    {
        WagonWheelOf(Match.currentInningsIndex).Add(new WagonWheelData
        {
            ballNumber = Match.CurrentInnings.TeamBallsFaced,
            runsScored = ball.RunsTaken,
            battingPlayerID = ball.StrikerID,
            battingPosition = Match.BattingSideBatsmenStats.Find(batsman => batsman.ID == ball.StrikerID)?.battingPosition ?? 0,
            isBoundary = ball.IsBoundary,
            ballInitialPosition = ball.HitFrom,
            ballInitialVelocity = ball.HitVelocity,
            ballFilderInteractionPoint = ball.FieldedAt,
        });
        initialPositionFV = initialVelocityFV = default;
    }

    public void setWagonWheelDataBeforeSimulation(int balls, int runs)
    {
        currentBattingBallsFaced = Match.CurrentInnings.TeamBallsFaced;
        List<BatsmanController.BatsmanStats> snapshot = [.. Match.BattingSideBatsmenStats];
        if (Match.currentInningsIndex == 0)
        {
            currentBattingStatDetailsFirstInning = snapshot;
        }
        else
        {
            currentBattingStatDetailsSecondInning = snapshot;
        }
    }

    /// <summary>Draws shots for the runs that the simulation gave each batsman.</summary>
    public void setWagonWheelDataAfterSimulation()
    {
        var before = Match.currentInningsIndex == 0
            ? currentBattingStatDetailsFirstInning
            : currentBattingStatDetailsSecondInning;
        var ballsBefore = currentBattingBallsFaced;
        var batsmen = Match.BattingSideBatsmenStats;
        for (var i = 0; i < batsmen.Count && i < before.Count; i++)
        {
            var runs = batsmen[i].runScored - before[i].runScored;
            var balls = batsmen[i].ballFaced - before[i].ballFaced;
            if (runs > 0)
            {
                distributeRuns(balls, runs, ballsBefore, batsmen[i]);
            }
            ballsBefore += balls;
        }
    }

    public void distributeRuns(int balls, int runs, int ballsFacedTillNow, BatsmanController.BatsmanStats striker)
    {
        // A slow innings is made of more singles, so each kind of shot takes a smaller part of what is left.
        ReadOnlySpan<(int Worth, int Share)> kinds = runs < balls
            ? [(6, 12), (4, 8), (3, 15), (2, 4), (1, 1)]
            : [(6, 6), (4, 4), (3, 3), (2, 2), (1, 1)];
        var ball = ballsFacedTillNow;
        foreach (var (worth, share) in kinds)
        {
            var count = runs / share;
            runs -= count * worth;
            for (var i = 0; i < count; i++)
            {
                setWagonWheelDataScoreSimulation(++ball, worth, striker);
            }
        }
    }

    public void setWagonWheelDataScoreSimulation(int ball, int runs, BatsmanController.BatsmanStats striker)
    {
        var random = World.Current.Random;
        var (pitch, speed, ring) = runs switch
        {
            1 => (random.Range(-35, -33), random.Range(40f, 45f), GetPointOnRing(60, 65)),
            2 or 3 => (random.Range(-35, -29), random.Range(40f, 45f), GetPointOnRing(60, 65)),
            4 => (random.Range(-30, -24), random.Range(30f, 35f), GetPointOnRing(60, 65)),
            6 => (random.Range(-30, -24), random.Range(42f, 45f), GetPointOnRing(65, 75)),
            _ => (0, 0f, Vector3.Zero),
        };
        WagonWheelOf(Match.currentInningsIndex).Add(new WagonWheelData
        {
            ballNumber = ball,
            runsScored = runs,
            battingPlayerID = striker.ID,
            battingPosition = striker.battingPosition,
            isBoundary = runs > 3,
            ballInitialPosition = new Vector3(random.Range(-0.4f, 0.4f), random.Range(0.1f, 1f), random.Range(8f, 9.5f)),
            ballInitialVelocity = Vector3.Transform(Vector3.UnitZ * speed, Turn.FromAngles(pitch, random.Range(0, 360))),
            ballFilderInteractionPoint = ring,
        });
    }

    public static Vector3 GetPointOnRing(float min, float max)
    {
        var point = World.Current.Random.InsideUnitSphere();
        return (Vector3.Normalize(point) * min) + (point * (max - min));
    }

    private List<WagonWheelData> WagonWheelOf(int innings) => innings switch
    {
        0 => WagonWheelDataFirstInning,
        1 => WagonWheelDataSecondInning,
        2 => WagonWheelDataThirdInning,
        _ => WagonWheelDataFourthInning,
    };

    /// <summary>One scoring shot: how the ball left the bat and where a fielder met it.</summary>
    public sealed class WagonWheelData
    {
        public int ballNumber;
        public int runsScored;
        public int battingPlayerID;
        public int battingPosition;
        public bool isBoundary;
        public Vector3 ballInitialPosition;
        public Vector3 ballInitialVelocity;
        public Vector3 ballFilderInteractionPoint;
    }
}

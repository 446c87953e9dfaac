namespace Sulvaret.Game;

// What the film of the ball says, worked out once, when the appeal is made.
public sealed partial class PlayerReview
{
    /// <summary>The ball has met the pad and everybody appeals.</summary>
    /// <param name="velocity">With which it came.</param>
    internal void JudgeLegBefore(Vector3 velocity)
    {
        var ball = match.m_BallController;
        var path = PathSoFar();
        path.Add(ball.Transform.Position);
        var (padAt, pitchedAt) = (path.Count - 1, Film.BouncedAt);
        ball.FlyOnToStumps(path, velocity, ref pitchedAt);
        var tracking = BallTracking.Judge(pitchedAt < 0 ? null : path[pitchedAt].X, path[padAt].X, path[^1], isLeftHanded: !match.m_BatsmanController.IsStrikerRightHanded);
        var edge = EdgeDetection.Look(Film);
        Evidence = new ReviewEvidence
        {
            IsLegBefore = true,
            HasEdge = edge.IsTouched,
            BatPoint = edge.Point,
            ReleasedAt = Film[0].Step,
            BesideBatAt = edge.Step,
            Path = [.. path],
            PitchedAt = pitchedAt,
            PadAt = padAt,
            Pitching = tracking.Pitching,
            Impact = tracking.Impact,
            Wickets = tracking.Wickets,
            Margin = tracking.Margin,
        };
    }

    /// <summary>The keeper has taken a ball that passed the bat closely.</summary>
    internal void JudgeCatchBehind()
    {
        var edge = EdgeDetection.Look(Film);
        Evidence = new ReviewEvidence
        {
            HasEdge = edge.IsTouched,
            BatPoint = edge.Point,
            ReleasedAt = Film[0].Step,
            BesideBatAt = edge.Step,
            Path = [.. PathSoFar()],
            PitchedAt = Film.BouncedAt,
            Margin = edge.Overlap,
        };
    }

    private List<Vector3> PathSoFar()
    {
        var path = new List<Vector3>(Film.Count);
        for (var frame = 0; frame < Film.Count && Film[frame].Ball.Z <= match.m_StumpAtBatsman.Transform.Position.Z; frame++)
        {
            path.Add(Film[frame].Ball);
        }
        return path;
    }
}

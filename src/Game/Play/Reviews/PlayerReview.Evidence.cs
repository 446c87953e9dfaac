namespace Sulvaret.Game;

// Builds the evidence from the ball's recording, once, when the appeal is made.
public sealed partial class PlayerReview
{
    /// <summary>Builds the evidence for an lbw appeal.</summary>
    /// <param name="velocity">The ball's velocity as it hit the pad.</param>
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

    /// <summary>Builds the evidence when the keeper takes a ball that passed close to the bat.</summary>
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

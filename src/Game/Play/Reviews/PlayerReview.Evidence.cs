namespace Sulvaret.Game;

// What the film of the ball says, worked out once, when the appeal is made.
public sealed partial class PlayerReview
{
    /// <summary>The ball has met the pad and everybody appeals.</summary>
    /// <param name="velocity">With which it came.</param>
    internal void JudgeLegBefore(Vector3 velocity)
    {
        var path = PathSoFar();
        path.Add(match.m_BallController.Transform.Position);
        var padAt = path.Count - 1;
        var pitchedAt = PitchedAt;
        match.m_BallController.FlyOnToStumps(path, velocity, ref pitchedAt);
        var isLeftHanded = !match.m_BatsmanController.IsStrikerRightHanded;
        Evidence = BallTracking.Judge(
            [.. path], Film.StepSeconds, pitchedAt, padAt, isLeftHanded, EdgeDetection.Look(Film, Film.Count, isLeftHanded));
    }

    /// <summary>The keeper has taken a ball that passed the bat closely.</summary>
    internal void JudgeCatchBehind()
    {
        var edge = EdgeDetection.Look(Film, Film.Count, !match.m_BatsmanController.IsStrikerRightHanded);
        Evidence = new ReviewEvidence
        {
            HasEdge = edge.IsTouched,
            BatPoint = edge.Point,
            EdgeSide = edge.Side,
            Path = [.. PathSoFar()],
            StepSeconds = Film.StepSeconds,
            PitchedAt = PitchedAt,
        };
    }

    private int PitchedAt => Film.BouncedAt < 0 ? -1 : Film.BouncedAt - Film.ReleasedAt;

    private List<Vector3> PathSoFar()
    {
        var path = new List<Vector3>(Film.Count);
        for (var frame = Math.Max(0, Film.ReleasedAt); frame < Film.Count && Film[frame].Ball.Z <= match.m_StumpAtBatsman.Transform.Position.Z; frame++)
        {
            path.Add(Film[frame].Ball);
        }
        return path;
    }
}

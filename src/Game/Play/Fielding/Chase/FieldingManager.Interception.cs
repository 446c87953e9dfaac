namespace Sulvaret.Game;

/// <summary>Where an actor can meet a ball whose path is known.</summary>
public sealed partial class FieldingManager
{
    /// <summary>The sample about as far from the contact as a point is. The path is taken to lead away from the contact.</summary>
    internal static int GetIndexForClosestIntersection(List<Ball.SimulatedBallData> path, Vector3 point)
    {
        var start = path[0].pos;
        var target = MathUtilities.GetDistanceExcludingYAxis(start, point);
        var low = 0;
        var high = path.Count - 1;
        var index = high / 2;
        while (high >= low)
        {
            index = low + ((high - low) / 2);
            var distance = Vector3.Distance(start, path[index].pos);
            if (target > distance)
            {
                low = index + 1;
            }
            else if (target < distance)
            {
                high = index - 1;
            }
            else
            {
                break;
            }
        }
        return index;
    }

    /// <summary>The sample that passes a man closest, judged by the straight line from the path's start to its end.</summary>
    internal static int GetPerfectIntersectionIndex(List<Ball.SimulatedBallData> path, Vector3 position) =>
        GetIndexForClosestIntersection(path, MathUtilities.ProjectPointOnLineSegment(path[0].pos, path[^1].pos, position));

    /// <summary>The best sample at which a man meets the ball.</summary>
    /// <param name="start">The sample that passes him closest.</param>
    /// <param name="striker">The striker's stumps: near them a man needs time to react.</param>
    internal static IntersectionInfo GetClosestIntersectionData(
        Vector3 position, int start, List<Ball.SimulatedBallData> path, int firstBounce, bool isCloseFielder,
        FielderController.FielderType type, Vector3 striker) =>
        new Interception(position, start, path, isCloseFielder, type, striker).Find(firstBounce);
}

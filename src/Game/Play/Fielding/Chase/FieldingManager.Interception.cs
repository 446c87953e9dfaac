namespace Sulvaret.Game;

/// <summary>Finds where a fielder can intercept the ball on its predicted path.</summary>
public sealed partial class FieldingManager
{
    /// <summary>
    /// Index of the sample about as far from the contact as the given point. Assumes the path leads away from the contact.
    /// </summary>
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

    /// <summary>Index of the sample closest to a position, treating the path as a straight line.</summary>
    internal static int GetPerfectIntersectionIndex(List<Ball.SimulatedBallData> path, Vector3 position) =>
        GetIndexForClosestIntersection(path, MathUtilities.ProjectPointOnLineSegment(path[0].pos, path[^1].pos, position));

    /// <summary>Finds the best sample at which a fielder can meet the ball.</summary>
    /// <param name="start">Index of the sample closest to the fielder.</param>
    /// <param name="striker">The striker's stumps. A fielder near them needs time to react.</param>
    internal static IntersectionInfo GetClosestIntersectionData(
        Vector3 position, int start, List<Ball.SimulatedBallData> path, int firstBounce, bool isCloseFielder,
        FielderController.FielderType type, Vector3 striker) =>
        new Interception(position, start, path, isCloseFielder, type, striker).Find(firstBounce);
}

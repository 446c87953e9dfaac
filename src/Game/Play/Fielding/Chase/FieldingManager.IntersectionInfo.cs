namespace Sulvaret.Game;

public sealed partial class FieldingManager
{
    /// <summary>Where and how one fielder meets the ball after a hit.</summary>
    public sealed class IntersectionInfo
    {
        /// <summary>Index of the path sample where he meets the ball; less than 1 if he doesn't.</summary>
        public int index;

        /// <summary>The catch grid cell for a take without running; -1 if the fielder has to move.</summary>
        public int gridCellIndex = -1;

        /// <summary>Seconds the fielder arrives after the ball; negative if he gets there first.</summary>
        public float timeDiff;

        public bool isIntersectionAtBoundary;

        /// <summary>0 takes the ball; others back up.</summary>
        public int priority;

        public void CopyFrom(IntersectionInfo other) =>
            (index, gridCellIndex, timeDiff, isIntersectionAtBoundary, priority) =
            (other.index, other.gridCellIndex, other.timeDiff, other.isIntersectionAtBoundary, other.priority);
    }
}

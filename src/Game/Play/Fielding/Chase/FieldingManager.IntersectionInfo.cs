namespace Sulvaret.Game;

public sealed partial class FieldingManager
{
    /// <summary>Where and how one actor meets the ball of one hit.</summary>
    public sealed class IntersectionInfo
    {
        /// <summary>The meeting sample of the ball's path; below 1 there is none.</summary>
        public int index;

        /// <summary>Cell of the actor's catch grid for a take where he stands, -1 when he must move.</summary>
        public int gridCellIndex = -1;

        /// <summary>Seconds by which he comes late; negative when he is there first.</summary>
        public float timeDiff;

        public bool isIntersectionAtBoundary;

        /// <summary>0 takes the ball; others back up.</summary>
        public int priority;

        public void CopyFrom(IntersectionInfo other) =>
            (index, gridCellIndex, timeDiff, isIntersectionAtBoundary, priority) =
            (other.index, other.gridCellIndex, other.timeDiff, other.isIntersectionAtBoundary, other.priority);
    }
}

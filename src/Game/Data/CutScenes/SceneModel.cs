namespace Sulvaret.Game;

/// <summary>The figures in a cut-scene and their positions, in metres from the scene's origin. The scene faces +z.</summary>
public sealed record SceneModel
{
    public string Name { get; init; } = "";

    /// <summary>
    /// True if the scene is laid out for a right-hander. Positions and camera are then mirrored when its first figure is left-handed.
    /// </summary>
    public bool IsHanded { get; init; }

    public IReadOnlyList<Figure> Figures { get; init; } = [];

    /// <summary>One figure, which either plays its state or moves to a goal and then performs a sequence of acts.</summary>
    public sealed record Figure
    {
        public string Name { get; init; } = "";

        public float X { get; init; }

        public float Z { get; init; }

        /// <summary>Degrees.</summary>
        public float Heading { get; init; }

        /// <summary>The animator state to play.</summary>
        public string State { get; init; } = "";

        public float GoalX { get; init; }

        public float GoalZ { get; init; }

        /// <summary>Speed towards the goal in metres per second; 0 to stay put.</summary>
        public float Pace { get; init; }

        /// <summary>Seconds before he sets off.</summary>
        public float Delay { get; init; }

        public bool HasBottle { get; init; }

        public IReadOnlyList<Act> Acts { get; init; } = [];
    }

    /// <param name="Seconds">0 lasts until the end of the scene.</param>
    public sealed record Act(string State, float Seconds);
}

namespace Sulvaret.Game;

/// <summary>The figures of a scene, each in its place. Places are metres from where the scene lies; +z is its front.</summary>
public sealed record SceneModel
{
    public string Name { get; init; } = "";

    /// <summary>True if the scene is laid out for a right-hander: places and camera are mirrored when its first figure is left-handed.</summary>
    public bool IsHanded { get; init; }

    public IReadOnlyList<Figure> Figures { get; init; } = [];

    /// <summary>One man: he stands or moves as his state says, or goes somewhere in it and then does one thing after another.</summary>
    public sealed record Figure
    {
        public string Name { get; init; } = "";

        public float X { get; init; }

        public float Z { get; init; }

        /// <summary>Degrees.</summary>
        public float Heading { get; init; }

        /// <summary>Of his animator.</summary>
        public string State { get; init; } = "";

        public float GoalX { get; init; }

        public float GoalZ { get; init; }

        /// <summary>Metres a second to his goal; 0 for who stays.</summary>
        public float Pace { get; init; }

        /// <summary>Seconds before he sets off.</summary>
        public float Delay { get; init; }

        public bool HasBottle { get; init; }

        public IReadOnlyList<Act> Acts { get; init; } = [];
    }

    /// <param name="Seconds">0 until the scene is over.</param>
    public sealed record Act(string State, float Seconds);
}

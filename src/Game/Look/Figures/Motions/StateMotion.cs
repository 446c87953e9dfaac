namespace Sulvaret.Game;

/// <summary>What a state of an animator's machine looks like: a clip with its variations, or steps made from the man's path.</summary>
internal sealed partial record StateMotion(string State)
{
    /// <summary>None while he only walks, runs or stands.</summary>
    public MotionClip? Clip { get; init; }

    /// <summary>How he stands where there is no clip.</summary>
    public required MotionClip Standing { get; init; }

    /// <summary>A posture mixed over his steps around <see cref="Hit"/>.</summary>
    public MotionClip? Layer { get; init; }

    /// <summary>Seconds after the hit for which the layer stays at full strength.</summary>
    public float Stay { get; init; } = 0.04f;

    /// <summary>What the layer goes over to once he has the ball, so that a throw follows in one movement.</summary>
    public MotionClip? Holding { get; init; }

    /// <summary>Heading in which the ball leaves the bat: 0 back past the bowler, 90 to his right.</summary>
    public float? SendsTo { get; init; }

    /// <summary>0 along the ground, 1 high over the field.</summary>
    public float Loft { get; init; }

    /// <summary>Length of the step into the shot against the clip's own.</summary>
    public float Stride { get; init; } = 1;

    /// <summary>Metres by which the contact lies to his right of the clip's own, and above it.</summary>
    public float Wider { get; init; }

    public float Higher { get; init; }

    /// <summary>Heading of the clip's way ahead in the frame of the man's object.</summary>
    public float Facing { get; init; }

    /// <summary>Seconds over which the posture before it fades.</summary>
    public float Blend { get; init; }

    /// <summary>Seconds into the state at which the clip begins; before it he runs up.</summary>
    public float ClipStart { get; init; }

    /// <summary>Where the clip's origin lies in the frame that his object had as the state began.</summary>
    public Vector3 Origin { get; init; }

    /// <summary>Seconds into the state at which bat or hand meets the ball; none where nothing is met.</summary>
    public float? Hit { get; init; }

    /// <summary>Whether the bat is carried while running.</summary>
    public bool CarriesBat { get; init; }

    /// <summary>Whether he has no eyes for the ball.</summary>
    public bool IsAbsorbed { get; init; }

    /// <summary>What his face says meanwhile.</summary>
    public Mood Mood { get; init; }
}

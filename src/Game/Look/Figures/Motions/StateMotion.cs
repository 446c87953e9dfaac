namespace Sulvaret.Game;

/// <summary>The motion for one animator state: a clip with its variations, or steps generated from the actor's path.</summary>
internal sealed partial record StateMotion(string State)
{
    /// <summary>Null if the actor only walks, runs or stands.</summary>
    public MotionClip? Clip { get; init; }

    /// <summary>The standing posture used when there is no clip.</summary>
    public required MotionClip Standing { get; init; }

    /// <summary>A posture blended over the gait around <see cref="Hit"/>.</summary>
    public MotionClip? Layer { get; init; }

    /// <summary>Seconds after the hit for which the layer stays at full strength.</summary>
    public float Stay { get; init; } = 0.04f;

    /// <summary>The posture that the layer blends into once the ball is held, so that the throw follows smoothly.</summary>
    public MotionClip? Holding { get; init; }

    /// <summary>The heading at which the ball leaves the bat: 0 is back past the bowler, 90 is to the batsman's right.</summary>
    public float? SendsTo { get; init; }

    /// <summary>0 along the ground, 1 high over the field.</summary>
    public float Loft { get; init; }

    /// <summary>Scales the clip's stride into the shot.</summary>
    public float Stride { get; init; } = 1;

    /// <summary>How far the contact point is moved to the right of the clip's, and above it, in metres.</summary>
    public float Wider { get; init; }

    public float Higher { get; init; }

    /// <summary>The heading of the clip's forward direction in the actor's local space.</summary>
    public float Facing { get; init; }

    /// <summary>Seconds taken to blend from the previous posture.</summary>
    public float Blend { get; init; }

    /// <summary>Seconds into the state at which the run-up ends and the clip starts.</summary>
    public float ClipStart { get; init; }

    /// <summary>The clip's origin, in the object's space at the start of the state.</summary>
    public Vector3 Origin { get; init; }

    /// <summary>Seconds into the state at which the bat or hand meets the ball; null if there is no contact.</summary>
    public float? Hit { get; init; }

    /// <summary>Whether the bat is carried while running.</summary>
    public bool CarriesBat { get; init; }

    /// <summary>True if the actor doesn't watch the ball.</summary>
    public bool IsAbsorbed { get; init; }

    /// <summary>The facial expression during the state.</summary>
    public Mood Mood { get; init; }
}

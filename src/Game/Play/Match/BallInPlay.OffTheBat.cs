namespace Sulvaret.Game;

/// <summary>How it was hit, and where that sends it.</summary>
public sealed partial class BallInPlay
{
    public Ball.BallLineCategory Line { get; set; }

    /// <summary>Seconds between the shot and its ideal moment; late is negative.</summary>
    public float Timing { get; set; }

    // The ends of the timing meter.
    public float LatestTiming { get; set; }

    public float EarliestTiming { get; set; }

    /// <summary>Metres per second.</summary>
    public float Force { get; set; }

    /// <summary>Degrees up.</summary>
    public float Loft { get; set; }

    public float ProjectionY { get; set; }

    /// <summary>Degrees from straight on.</summary>
    public float Heading { get; set; }

    /// <summary>Where it first bounces in the field; zero until it is known, and again once a boundary is decided.</summary>
    public Vector3 FirstBounce { get; set; }

    /// <summary>Where it crosses the ring of the boards; zero if it does not.</summary>
    public Vector3 BoardsPoint { get; set; }
}

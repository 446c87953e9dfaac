namespace Sulvaret.Game;

public static partial class Defines
{
    /// <summary>Boundary distance from the pitch centre, metres; a ball beyond it is a four or a six.</summary>
    public const float kMaxBoundaryRadius = 79.8f;

    /// <summary>Distance of the advertising hoardings, metres.</summary>
    public const float kMaxBoundaryHoardingRadius = 85;

    /// <summary>Distance from the pitch centre at which a hit's first bounce is forced, metres.</summary>
    public const float kMaxBallFirstBounceRadius = 121;

    /// <summary>Radius of the inner fielding circle, metres.</summary>
    public const float k30YardCircleDistance = 27.432f;

    /// <summary>Strongest hit the bowler can still field.</summary>
    public const float BolwerFieldingMaxForce = 30;

    /// <summary>Strongest hit a silly-point or short-leg fielder can still field.</summary>
    public const float SillypointAndShortLegMaxFieldingForce = 16;

    /// <summary>Strongest hit a slip fielder can still field.</summary>
    public const float SlipFielderMaxFieldingForce = 35;
}

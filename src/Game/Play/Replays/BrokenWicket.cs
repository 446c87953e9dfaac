namespace Sulvaret.Game;

/// <summary>The moment at which the bails came off.</summary>
/// <param name="End">1 for the striker's wicket, -1 for the bowler's.</param>
/// <param name="Batsman">Where the batsman nearer to that wicket was.</param>
internal sealed record BrokenWicket(float End, Vector3 Batsman, PlayerPositions Players);

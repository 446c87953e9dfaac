namespace Sulvaret.Game;

/// <summary>The moment at which a hit ball was first held.</summary>
/// <param name="Facing">The catcher's heading, in degrees.</param>
/// <param name="Flight">Game seconds since the ball left the bat.</param>
internal sealed record RecordedCatch(Transform Catcher, float Facing, float Flight, PlayerPositions Players);

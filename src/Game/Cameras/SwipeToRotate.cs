namespace Sulvaret.Game;

/// <summary>Lets the player look round the ground from the crease with a swipe.</summary>
public sealed class SwipeToRotate : Component
{
}

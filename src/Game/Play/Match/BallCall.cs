namespace Sulvaret.Game;

/// <summary>What just happened, told in the moment in which it is certain. The books count it when the ball is over.</summary>
/// <param name="Words">A few, in capitals.</param>
/// <param name="Runs">What they add to the total.</param>
public readonly record struct BallCall(string Words, int Runs = 0, bool IsWicket = false)
{
    /// <summary>Worth large letters.</summary>
    public bool IsLarge => IsWicket || Runs >= 4;
}

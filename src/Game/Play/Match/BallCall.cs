namespace Sulvaret.Game;

/// <summary>An event announced as soon as it is certain. It isn't scored until the ball is over.</summary>
/// <param name="Words">A few words, in capitals.</param>
/// <param name="Runs">Runs added to the total.</param>
public readonly record struct BallCall(string Words, int Runs = 0, bool IsWicket = false)
{
    /// <summary>True if the call is shown in large letters.</summary>
    public bool IsLarge => IsWicket || Runs >= 4;
}

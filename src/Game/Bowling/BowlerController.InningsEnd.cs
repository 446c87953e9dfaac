namespace Sulvaret.Game;

public sealed partial class BowlerController
{
    /// <summary>Whether the innings is over, also with a ball counted in that is about to be scored.</summary>
    /// <param name="beforeUpdateScore">Count the pending ball with its runs, extra and dismissal.</param>
    public bool isInningsCompleted(bool beforeUpdateScore, int runs) => throw new NotImplementedException();
}

namespace Sulvaret.MonkeyTool;

/// <summary>What must still be true after the game has been killed and restarted.</summary>
internal sealed class Ledger
{
    /// <summary>The player's possessions when the last session ended; null if unknown.</summary>
    public string? Possessions { get; set; }

    /// <summary>Finished matches, by player and kind, until the next one of that kind starts.</summary>
    public HashSet<(int, MatchKind)> Paid { get; } = [];

    /// <summary>Forgets everything: there is no telling how much of the last frame was saved.</summary>
    public void Doubt()
    {
        Possessions = null;
        Paid.Clear();
    }
}

namespace Sulvaret.Engine.Interface;

/// <summary>All that the <see cref="ScreenStack"/> must know of a screen. Its class is named by the layout.</summary>
/// <param name="Name">By which it is opened.</param>
/// <param name="Layout">Its file in content/Interface.</param>
public sealed record ScreenRow(string Name, string Layout)
{
    public ScreenLayer Layer { get; init; }

    public BackRule Back { get; init; }

    /// <summary>The match stands still while the screen is open, also while it is covered.</summary>
    public bool StopsPlay { get; init; }

    /// <summary>So are its sounds.</summary>
    public bool SilencesPlay { get; init; }

    /// <summary>
    /// Names of the buttons that lead on, in the order in which a player who plays by himself takes them. Without any he
    /// presses the one that has the focus first; an empty list leaves the screen to the person who opened it.
    /// </summary>
    public string[]? Answers { get; init; }
}

namespace Sulvaret.MonkeyTool;

internal enum Mood
{
    /// <summary>Presses the buttons it has pressed least.</summary>
    Explore,

    /// <summary>Random keys, clicks and drags; resizes and leaves the window.</summary>
    Mash,

    /// <summary>Plays, but interrupts itself at random moments and on every new screen.</summary>
    Pester,

    /// <summary>Heads for its aim and plays there.</summary>
    Play,

    /// <summary>Plays, and sits through the scenes, replays and commentary.</summary>
    Savour,

    /// <summary>Heads for its aim and skips whatever can be skipped.</summary>
    Hurry,
}

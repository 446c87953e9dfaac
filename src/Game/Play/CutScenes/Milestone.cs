namespace Sulvaret.Game;

/// <summary>What batsmen are cheered for.</summary>
internal enum Milestone
{
    None,
    Fifty,
    Century,
    Partnership,
}

namespace Sulvaret.Game;

/// <summary>The batting milestones that are celebrated.</summary>
internal enum Milestone
{
    None,
    Fifty,
    Century,
    Partnership,
}

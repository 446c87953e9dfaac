using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The jersey and strip colours of the batting and fielding sides.</summary>
public readonly record struct MatchJerseyColors((Color Jersey, Color Strip) battingColor, (Color Jersey, Color Strip) bowlingColor);

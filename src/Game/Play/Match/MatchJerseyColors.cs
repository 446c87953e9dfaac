using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The kits of the side that bats and of the side in the field, each its jersey and its strip.</summary>
public readonly record struct MatchJerseyColors((Color Jersey, Color Strip) battingColor, (Color Jersey, Color Strip) bowlingColor);

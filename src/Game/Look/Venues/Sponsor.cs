/*
 * Holds the name, colours and style that SponsorBoard paints from.
 */
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

internal sealed record Sponsor(string Name, Rgba Ground, Rgba Ink, SponsorStyle Style);

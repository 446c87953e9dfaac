/*
 * Selects the device SponsorBoard draws with a sponsor's name.
 */
namespace Sulvaret.Game;

internal enum SponsorStyle
{
    Slanted,
    Underlined,
    Crescent,
}

namespace Sulvaret.Game;

public enum KitPattern
{
    Chevron,
    Yoke,
    Sash,
    Pinstripes,
    Plain,

    /// <summary>A jacket with lapels, a shirt, and a tie in the headgear colour.</summary>
    Suit,
}

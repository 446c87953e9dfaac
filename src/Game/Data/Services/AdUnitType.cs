namespace Sulvaret.Game;

[Flags]
public enum AdUnitType
{
    None = 0,
    Banner = 1,
    Interstitial = 2,
    Video = 4,
    All = 7,
}

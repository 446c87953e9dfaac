namespace Sulvaret.Game;

/// <summary>How a line is spoken. More excited lines take priority over calmer ones.</summary>
public enum SpeechMood
{
    Calm,
    Lively,
    Excited,
    Auction,
}

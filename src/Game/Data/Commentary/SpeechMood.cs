namespace Sulvaret.Game;

/// <summary>How a line is spoken. What is more exciting comes before what is less.</summary>
public enum SpeechMood
{
    Calm,
    Lively,
    Excited,
    Auction,
}

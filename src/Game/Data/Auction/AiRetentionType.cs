namespace Sulvaret.Game;

/// <summary>How the computer's clubs choose which players to retain.</summary>
public enum AiRetentionType
{
    LAST_SEASON,

    /// <summary>Up to two players each.</summary>
    RANDOM,

    START_FRESH,
}

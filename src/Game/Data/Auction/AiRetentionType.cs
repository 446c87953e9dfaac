namespace Sulvaret.Game;

/// <summary>Whom the clubs of the computer keep from last season.</summary>
public enum AiRetentionType
{
    LAST_SEASON,

    /// <summary>Up to two men each.</summary>
    RANDOM,

    START_FRESH,
}

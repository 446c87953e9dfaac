namespace Sulvaret.Game;

/// <summary>For what there is one record each, and so how long it lives.</summary>
public enum RecordScope
{
    /// <summary>One for the player, whatever he plays.</summary>
    Player,

    /// <summary>One for every <see cref="MatchKind"/>; it outlives its matches.</summary>
    Kind,

    /// <summary>One for every <see cref="MatchKind"/>; it is forgotten with the match.</summary>
    Match,
}

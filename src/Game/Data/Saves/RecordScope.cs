namespace Sulvaret.Game;

/// <summary>What a record belongs to, which determines its lifetime.</summary>
public enum RecordScope
{
    /// <summary>One per player, across all modes.</summary>
    Player,

    /// <summary>One per <see cref="MatchKind"/>, kept between matches.</summary>
    Kind,

    /// <summary>One per <see cref="MatchKind"/>, deleted with the match.</summary>
    Match,
}

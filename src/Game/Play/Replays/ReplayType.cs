namespace Sulvaret.Game;

/// <summary>Why a replay runs; fours, sixes and wickets have no kind of their own.</summary>
public enum ReplayType
{
    kNone,
    kEntireBallCycle,
    kThirdUmpireRunOut,
    kThirdUmpireStumping,
}

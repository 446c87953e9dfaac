namespace Sulvaret.Game;

/// <summary>Why a replay is running. Fours, sixes and wickets have no type of their own.</summary>
public enum ReplayType
{
    kNone,
    kEntireBallCycle,
    kThirdUmpireRunOut,
    kThirdUmpireStumping,
}

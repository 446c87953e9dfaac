namespace Sulvaret.Game;

/// <summary>How much play to skip. The last four apply only to Test matches.</summary>
public enum SimulationType
{
    SIMULATE_FIVE_OVERS = 0,
    SIMULATE_FULL_INNINGS = 1,
    SIMULATE_TEN_OVERS = 2,
    SIMULATE_END_OF_SESSION = 3,
    SIMULATE_END_OF_DAY = 4,
    SIMULATE_FULL_INNINGS_TEST = 5,
}

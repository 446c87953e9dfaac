namespace Sulvaret.Game;

/// <summary>The player's most recent choice of batsman and bowler for the nets.</summary>
public static class NetsSetting
{
    /// <summary>Whether the player bats or bowls.</summary>
    public static readonly Setting Player = new("NetsPlayer", 0, ["BAT", "BOWL"]);

    public static readonly Setting Batsman = new("NetsBatsman", 2, ["DEFENSIVE", "BALANCED", "RADICAL", "BRUTE"]);
    public static readonly Setting BattingHand = new("NetsBattingHand", 0, ["RIGHT", "LEFT"]);
    public static readonly Setting Bowler = new("NetsBowler", 0, ["FAST", "MEDIUM", "OFF SPIN", "LEG SPIN"]);
    public static readonly Setting BowlingArm = new("NetsBowlingArm", 1, ["LEFT", "RIGHT"]);
    public static readonly Setting BowlingSide = new("NetsBowlingSide", 0, ["OVER", "AROUND"]);

    /// <summary>The batsman's and bowler's settings, with their display names.</summary>
    public static IReadOnlyList<(string Name, Setting Setting)> OfPlayers { get; } =
    [
        ("BATSMAN", Batsman), ("BATTING HAND", BattingHand), ("BOWLER", Bowler), ("BOWLING ARM", BowlingArm), ("SIDE OF THE WICKET", BowlingSide),
    ];
}

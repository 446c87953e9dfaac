namespace Sulvaret.Game;

/// <summary>Who bats and who bowls in the nets, as the player last had it.</summary>
public static class NetsSetting
{
    /// <summary>What the player himself does.</summary>
    public static readonly Setting Player = new("NetsPlayer", 0, ["BAT", "BOWL"]);

    public static readonly Setting Batsman = new("NetsBatsman", 2, ["DEFENSIVE", "BALANCED", "RADICAL", "BRUTE"]);
    public static readonly Setting BattingHand = new("NetsBattingHand", 0, ["RIGHT", "LEFT"]);
    public static readonly Setting Bowler = new("NetsBowler", 0, ["FAST", "MEDIUM", "OFF SPIN", "LEG SPIN"]);
    public static readonly Setting BowlingArm = new("NetsBowlingArm", 1, ["LEFT", "RIGHT"]);
    public static readonly Setting BowlingSide = new("NetsBowlingSide", 0, ["OVER", "AROUND"]);

    /// <summary>Those of the batsman and the bowler, by the names that the player reads.</summary>
    public static IReadOnlyList<(string Name, Setting Setting)> OfPlayers { get; } =
    [
        ("BATSMAN", Batsman), ("BATTING HAND", BattingHand), ("BOWLER", Bowler), ("BOWLING ARM", BowlingArm), ("SIDE OF THE WICKET", BowlingSide),
    ];
}

namespace Sulvaret.Game;

/// <summary>How a man plays, in the words of a scoreboard.</summary>
internal static class PlayingStyle
{
    public static string OfBatsman(PlayerDataBase.PlayerDetails player) => player.BattingHand == 1 ? "RIGHT HAND BATSMAN" : "LEFT HAND BATSMAN";

    public static string OfBowler(PlayerDataBase.PlayerDetails player) => (player.BowlingType, IsRightArm: player.BowlingHand == 1) switch
    {
        (1, true) => "RIGHT ARM FAST",
        (1, false) => "LEFT ARM FAST",
        (2, true) => "RIGHT ARM FAST MEDIUM",
        (2, false) => "LEFT ARM FAST MEDIUM",
        (3, true) => "RIGHT ARM MEDIUM",
        (3, false) => "LEFT ARM MEDIUM",
        (4, true) => "RIGHT ARM OFF BREAK",
        (4, false) => "SLOW LEFT ARM ORTHODOX",
        (5, true) => "RIGHT ARM LEG BREAK",
        (5, false) => "SLOW LEFT ARM CHINAMAN",
        (6, true) => "RIGHT ARM MEDIUM FAST",
        (6, false) => "LEFT ARM MEDIUM FAST",
        _ => "NA",
    };
}

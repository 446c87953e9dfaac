namespace Sulvaret.Game;

/// <summary>Display names for a player's role and styles.</summary>
public static class PlayerWords
{
    public static string Role(PlayerDataBase.PlayerDetails player) => player.PlayerCategory switch
    {
        1 => "BATSMAN",
        2 => "ALL ROUNDER",
        3 => "KEEPER",
        4 => "BOWLER",
        _ => "",
    };

    public static string BattingHand(PlayerDataBase.PlayerDetails player) => player.BattingHand == 1 ? "RIGHT" : "LEFT";

    public static string BattingStyle(PlayerDataBase.PlayerDetails player) => player.BatsmanType switch
    {
        1 => "DEFENSIVE",
        2 => "BALANCED",
        3 => "RADICAL",
        4 => "BRUTE",
        _ => "",
    };

    public static string BowlingStyle(PlayerDataBase.PlayerDetails player) => (player.BowlingType, player.BowlingHand == 1) switch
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

    public static string ShortBowlingStyle(PlayerDataBase.PlayerDetails player) => (player.BowlingType, player.BowlingHand == 1) switch
    {
        (1, _) => "FAST",
        (2, _) => "FAST MEDIUM",
        (3, _) => "MEDIUM",
        (4, true) => "OFF BREAK",
        (5, true) => "LEG BREAK",
        (4 or 5, false) => "SLOW LEFT ARM",
        (6, _) => "MEDIUM FAST",
        _ => "NA",
    };
}

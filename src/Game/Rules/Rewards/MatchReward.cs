namespace Sulvaret.Game;

/// <summary>What a match has brought the player, kept for the screen that tells him.</summary>
public sealed class MatchReward
{
    public int Exp;
    public int Coins;
    public int LevelBefore;
}

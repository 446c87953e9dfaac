namespace Sulvaret.Game;

/// <summary>What a match has brought the player, kept for the screen that tells him.</summary>
public sealed class MatchReward
{
    /// <summary>For what; they add up to the sums.</summary>
    public List<RewardPart> Parts = [];
    public int Exp;
    public int Coins;
    public int LevelBefore;
    /// <summary>True once a video has doubled the coins.</summary>
    public bool IsDoubled;
}

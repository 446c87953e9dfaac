namespace Sulvaret.Game;

/// <summary>What a match earned the player, saved for the reward screen.</summary>
public sealed class MatchReward
{
    /// <summary>The lines of the reward; they add up to <see cref="Exp"/> and <see cref="Coins"/>.</summary>
    public List<RewardPart> Parts = [];
    public int Exp;
    public int Coins;
    public int LevelBefore;
    /// <summary>The gifts of the levels gained, lowest level first.</summary>
    public List<LevelGift> Gifts = [];
    /// <summary>True once a video has doubled the coins.</summary>
    public bool IsDoubled;

    /// <summary>The part of <see cref="Coins"/> that pays back gifts the player had already bought.</summary>
    public int Refund => Gifts.Sum(static gift => gift.Refund);
}

namespace Sulvaret.Game;

/// <summary>A line of the reward, such as what the fours have brought.</summary>
public readonly record struct RewardPart(string Name, int Exp, int Coins);

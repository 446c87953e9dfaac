namespace Sulvaret.Game;

/// <summary>One line of the reward, such as the earnings from fours.</summary>
public readonly record struct RewardPart(string Name, int Exp, int Coins);

namespace Sulvaret.Game;

/// <summary>A product that the player is given on reaching a level.</summary>
/// <param name="Refund">Coins paid instead because the player had already bought the product; otherwise 0.</param>
public readonly record struct LevelGift(int Level, string SKU, int Refund);

namespace Sulvaret.Game;

/// <summary>A model of how a person plays with the keyboard, used to balance the game for human players.</summary>
/// <param name="TimingError">The standard deviation of the shot timing, in real seconds.</param>
/// <param name="Lofts">The fraction of full balls lofted into a gap. At 1, the player tries to loft every ball.</param>
/// <param name="IsCarelessBowler">Bowls the first delivery on offer, at any length and speed.</param>
/// <param name="IsHasty">In a Test, the player drives at every ball, instead of blocking and leaving the good ones.</param>
/// <param name="ChargesSpin">True if the player comes down the pitch to every ball from a spinner, and so risks being stumped.</param>
public sealed record PlayerHabits(float TimingError, float Lofts = 0, bool IsCarelessBowler = false, bool IsHasty = false, bool ChargesSpin = false);

namespace Sulvaret.Game;

/// <summary>How a person with a keyboard plays: what a balance for people is judged by.</summary>
/// <param name="TimingError">The usual distance from the moment he aims at, in real seconds.</param>
/// <param name="Lofts">Share of the balls pitched up to him that he hits into the air where nobody waits; at 1 he tries it with every ball.</param>
/// <param name="IsCarelessBowler">He bowls the first delivery offered at any length and speed.</param>
public sealed record PlayerHabits(float TimingError, float Lofts = 0, bool IsCarelessBowler = false);

namespace Sulvaret.Game;

/// <summary>How both totals grew.</summary>
public sealed class UIAxisGraph : OversScreen;

namespace Sulvaret.Game;

/// <summary>The worm: both sides' running totals.</summary>
public sealed class UIAxisGraph : OversScreen;

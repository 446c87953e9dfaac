namespace Sulvaret.Game;

/// <summary>Runs and wickets of every over.</summary>
public sealed class UIManhattan : OversScreen;

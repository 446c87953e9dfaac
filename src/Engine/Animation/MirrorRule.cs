namespace Sulvaret.Engine.Animation;

/// <summary>When a state plays left for right.</summary>
/// <param name="Switch">The animator's switch that decides; none mirrors always.</param>
/// <param name="When">The switch's value that mirrors.</param>
public readonly record struct MirrorRule(string? Switch = null, bool When = true);

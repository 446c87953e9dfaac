namespace Sulvaret.Engine.Animation;

/// <summary>Decides when a state plays mirrored.</summary>
/// <param name="Switch">The animator's bool parameter to check; null always mirrors.</param>
/// <param name="When">The value of that parameter that turns mirroring on.</param>
public readonly record struct MirrorRule(string? Switch = null, bool When = true);

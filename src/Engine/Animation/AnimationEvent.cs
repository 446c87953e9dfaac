namespace Sulvaret.Engine.Animation;

/// <summary>Something a motion reports when it gets there.</summary>
/// <param name="Time">Seconds from the clip's start.</param>
/// <param name="Parameter">The number that goes with it; none for a plain event.</param>
public readonly record struct AnimationEvent(float Time, int? Parameter = null);

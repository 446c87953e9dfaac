namespace Sulvaret.Engine.Animation;

/// <summary>An event raised when playback reaches a given point in a clip.</summary>
/// <param name="Time">Seconds from the clip's start.</param>
/// <param name="Parameter">Null for an event without a parameter.</param>
public readonly record struct AnimationEvent(float Time, int? Parameter = null);

namespace Sulvaret.Engine.Timing;

/// <summary>The part of the loop in which a sequence takes its steps.</summary>
public enum Segment
{
    Frame,
    Physics,
    AfterFrame,
}

/*
 * Tells Scheduler.IsDue which test ends a wait.
 */
namespace Sulvaret.Engine.Timing;

internal enum WaitKind
{
    /// <summary>
    /// Must stay the zero value, because Wait.Step is the default struct.
    /// </summary>
    Step,
    GameTime,
    RealTime,
    Sequence,
    Condition,
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Lets play resume by itself when a page between balls has been up for a few real seconds, unless the player shows interest in the page.</summary>
public sealed class BreakTimer
{
    private double end = double.PositiveInfinity;

    public void Start(float seconds) => end = World.Current.Clock.RealTime + seconds;

    public void Stop() => end = double.PositiveInfinity;

    /// <param name="others">Buttons that do something other than resume play. Moving the focus to one stops the timer, to leave time to press it.</param>
    public bool IsOver(params ReadOnlySpan<Button> others)
    {
        if (World.Current.Interface.Focus is { } focus && others.Contains(focus))
        {
            Stop();
        }
        return World.Current.Clock.RealTime >= end;
    }
}

using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

/// <summary>Whoever bats with the mouse alone is asked once whether he would rather draw his strokes with it.</summary>
public static class SwipeOffer
{
    private const int StrokesUntilSure = 6;
    private const string Strokes = "StrokesByMouse";
    private const string Made = "SwipeOffered";

    private static Engine.Storage.Preferences Preferences => World.Current.Preferences;

    public static bool IsDue => !IsMade && Preferences.GetInt(LocalPlayers.OwnKey(Strokes)) >= StrokesUntilSure;

    private static bool IsMade => Preferences.GetInt(LocalPlayers.OwnKey(Made)) != 0;

    /// <summary>A stroke was played by button; one with another device in hand begins the count anew.</summary>
    public static void CountStroke()
    {
        var strokes = LocalPlayers.OwnKey(Strokes);
        if (!IsMade)
        {
            Preferences.SetInt(strokes, World.Current.Input.LastDevice == InputDevice.Pointer ? Preferences.GetInt(strokes) + 1 : 0);
        }
    }

    public static void Make() => Preferences.SetInt(LocalPlayers.OwnKey(Made), 1);
}

using System.Collections.Immutable;

namespace Sulvaret.Game;

/// <summary>An option that applies to all matches. Game code reads it here; the settings screens list the options from their own table.</summary>
/// <param name="Key">The preference key that stores the chosen index.</param>
public sealed record Setting(string Key, int Default, ImmutableArray<string> Values)
{
    private static readonly ImmutableArray<string> OffOn = ["OFF", "ON"];

    /// <summary>In the order of <see cref="ControlType"/>.</summary>
    public static readonly Setting Controls = new(
        "GameControlls", (int)ControlType.PRO_JOYSTICK, ["STICK", "SWIPE", "SWIPE AND FOOTWORK", "STICK AND FOOTWORK"]);

    public static readonly Setting Hints = new("Tutorial", 1, OffOn);
    public static readonly Setting Vibration = new("Vibration", 1, OffOn);
    public static readonly Setting BattingCamera = new("BattingCam", 0, ["BROADCAST", "CLOSE", "HELMET"]);
    public static readonly Setting BowlingCamera = new("BowlingCam", 0, ["BROADCAST", "CLOSE"]);
    public static readonly Setting Sound = new("PlaySound", 1, OffOn);
    public static readonly Setting Commentary = new("PlayCommentary", 1, OffOn);
    public static readonly Setting BallTrail = new("BallTrail", 1, OffOn);
    public static readonly Setting PitchMark = new("PitchCursor", 1, OffOn);
    public static readonly Setting TimingMeter = new("TimingMeter", 1, OffOn);
    public static readonly Setting DeliveryName = new("BowlType_", 1, OffOn);
    public static readonly Setting Ceremony = new("Ceremony", 0, OffOn);
    public static readonly Setting InterfaceSize = new("InterfaceSize", 0, ["100%", "115%", "130%"]);
    public static readonly Setting LessMotion = new("LessMotion", 0, OffOn);

    public static readonly Setting EventLog = new("EventLog", 1, OffOn);

    /// <summary>In the order of <see cref="GameManager.QualityLevel"/>.</summary>
    public static readonly Setting Quality = new("UserCustomDeviceConfig", 0, ["AUTOMATIC", "MEDIUM", "HIGH", "VERY HIGH"]);

    public bool IsOn => Chosen != 0;

    /// <summary>The index of the chosen value. An out-of-range index from another version of the game resets to the default.</summary>
    public int Chosen
    {
        get
        {
            var preferences = World.Current.Preferences;
            var chosen = preferences.GetInt(Key, Default);
            if (chosen >= 0 && chosen < Values.Length)
            {
                return chosen;
            }
            World.Current.Log.Warning("The setting {Key} has no option {Chosen}; using the default", Key, chosen);
            preferences.Delete(Key);
            return Default;
        }
        set => World.Current.Preferences.SetInt(Key, value);
    }
}

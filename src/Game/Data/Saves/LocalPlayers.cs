using System.Globalization;

namespace Sulvaret.Game;

/// <summary>Who plays on this computer. Everybody has a folder of records, so all careers and waiting matches stay, and counters and choices of his own; settings are shared.</summary>
public static class LocalPlayers
{
    public const string Guest = "GUEST";

    private static Engine.Storage.Preferences Preferences => World.Current.Preferences;

    /// <summary>Somebody has said who he is.</summary>
    public static bool IsAnybodyKnown => Preferences.Has(KeyOf(0));

    public static int Count => Math.Max(1, Preferences.GetInt("Players"));

    /// <summary>Number of the one who plays now, from 0.</summary>
    public static int Current
    {
        get => Preferences.GetInt("Player");
        set => Preferences.SetInt("Player", value);
    }

    public static string NameOf(int player) => Preferences.GetString(KeyOf(player), Guest);

    /// <summary>Names a player; the number after the last makes a new one.</summary>
    public static void Name(int player, string name)
    {
        Preferences.SetString(KeyOf(player), name.ToUpperInvariant());
        Preferences.SetInt("Players", Math.Max(Count, player + 1));
    }

    /// <summary>
    /// The key of a preference that everybody has for himself. The first one has those that were there before there were several.
    /// </summary>
    public static string OwnKey(string key) => Current == 0 ? key : $"{key}_OfPlayer{Current}";

    /// <summary>The first one has the folder that was there before there were several.</summary>
    internal static string FolderOf(int player) =>
        player == 0 ? GamePrefsManager.kRootDirectory : GamePrefsManager.kRootDirectory + "_" + (player + 1).ToString(CultureInfo.InvariantCulture);

    private static string KeyOf(int player) => "PlayerName" + player.ToString(CultureInfo.InvariantCulture);
}

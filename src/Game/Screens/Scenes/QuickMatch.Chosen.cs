using System.Text.Json;

namespace Sulvaret.Game;

public sealed partial record QuickMatch
{
    private const string Preference = "QuickMatch";

    private static readonly WorldLocal<QuickMatch> Offered = new();

    /// <summary>The match that the menu begins: as the player last set it up.</summary>
    public static QuickMatch Chosen
    {
        get => Offered.Value ??= Read() ?? new QuickMatch("INDIA", "AUSTRALIA");
        set
        {
            Offered.Value = value;
            World.Current.Preferences.SetString(Preference, JsonSerializer.Serialize(value));
        }
    }

    private static QuickMatch? Read()
    {
        try
        {
            var match = JsonSerializer.Deserialize<QuickMatch>(World.Current.Preferences.GetString(Preference, "null"));
            return match is not null && FindTeam(GameManager.Instance, match.Team) is { } team && FindTeam(GameManager.Instance, match.Against) is { } other && team != other
                ? match
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}

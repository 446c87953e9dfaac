using System.Collections.Immutable;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial record QuickMatch
{
    /// <summary>Overs a side that the menu offers.</summary>
    public static readonly ImmutableArray<int> Lengths = [2, 5, 10, 20, 50];

    private static readonly WorldLocal<QuickMatch> Offered = new();

    // A newcomer should have a good chance in his first match.
    private static readonly QuickMatch First = new("INDIA", "PAKISTAN") { Difficulty = "EASY" };

    private static string Preference => LocalPlayers.OwnKey("QuickMatch");

    /// <summary>The match that the menu begins: as the player last set it up.</summary>
    public static QuickMatch Chosen
    {
        get => Offered.Value ??= Read();
        set
        {
            Offered.Value = value;
            World.Current.Preferences.SetString(Preference, JsonSerializer.Serialize(value));
        }
    }

    /// <summary>Another player has set up another.</summary>
    public static void ForgetChosen() => Offered.Value = null;

    /// <summary>"India v Australia, 5 overs, medium. Mumbai, under lights."</summary>
    [JsonIgnore]
    public string InWords
    {
        get
        {
            var length = Type == Defines.MatchType.TEST_MATCH ? "Test match" : Mode == Defines.GameMode.SUPER_OVER ? "super over" : $"{Overs} overs";
            return $"{Title(Team)} v {Title(Against)}, {length}, {Difficulty.ToLowerInvariant()}. {Title(Venue.At(Stadium).City)}, {(IsNight ? "under lights" : "daytime")}.";

            // What is as short as UAE stands for several words.
            static string Title(string capitals) =>
                capitals.Length <= 3 ? capitals : CultureInfo.InvariantCulture.TextInfo.ToTitleCase(capitals.ToLowerInvariant());
        }
    }

    private static QuickMatch Read()
    {
        try
        {
            return JsonSerializer.Deserialize<QuickMatch>(World.Current.Preferences.GetString(Preference, "null"))?.Sound() ?? First;
        }
        catch (JsonException)
        {
            return First;
        }
    }

    /// <summary>Another version of the game may have had other tables: what is in none of today's gives way to what is offered first.</summary>
    private QuickMatch Sound()
    {
        var session = GameManager.Instance;
        var (team, other) = (FindTeam(session, Team ?? ""), FindTeam(session, Against ?? ""));
        var hasSides = team is not null && other is not null && team != other;
        var canBeTest = hasSides && team!.isTestEligible && other!.isTestEligible;
        var isSuperOver = Mode == Defines.GameMode.SUPER_OVER;
        return this with
        {
            Team = hasSides ? Team! : First.Team,
            Against = hasSides ? Against! : First.Against,
            Mode = isSuperOver ? Mode : First.Mode,
            Type = !isSuperOver && canBeTest && Type == Defines.MatchType.TEST_MATCH ? Type : First.Type,
            Overs = isSuperOver ? 1 : Lengths.Contains(Overs) ? Overs : First.Overs,
            Difficulty = UIMatchSettings.Settings.Difficulties.Contains(Difficulty) ? Difficulty : First.Difficulty,
            Stadium = Stadium >= 0 && Stadium < Venue.All.Length ? Stadium : First.Stadium,
            Pitch = Enum.IsDefined(Pitch) ? Pitch : First.Pitch,
        };
    }
}

using Sulvaret.Engine.Scene;
using Sulvaret.Game;

namespace Sulvaret.Desktop;

/// <summary>The match that a command line asks for.</summary>
internal static class MatchOptions
{
    /// <summary>The options that <see cref="Read"/> accepts.</summary>
    public static readonly string[] Names = ["team", "against", "overs", "difficulty", "test!", "super-over!"];

    /// <param name="world">Supplies the list of teams.</param>
    /// <param name="overs">The default number of overs per innings.</param>
    public static QuickMatch Read(Options options, World world, int overs)
    {
        using var entry = world.Enter();
        var match = new QuickMatch(Team("team", "INDIA"), Team("against", "AUSTRALIA"), options.Has("super-over") ? 1 : options.Whole("overs", overs, most: 50))
        {
            Type = options.Has("test") ? Defines.MatchType.TEST_MATCH : default,
            Mode = options.Has("super-over") ? Defines.GameMode.SUPER_OVER : default,
            Difficulty = (options.Text("difficulty") ?? "MEDIUM").ToUpperInvariant(),
        };
        return match.Team == match.Against ? throw new UsageException($"{match.Team} cannot play against itself. Choose the sides with --team and --against.")
            : !UIMatchSettings.Settings.Difficulties.Contains(match.Difficulty)
                ? throw new UsageException($"--difficulty takes one of: {string.Join(", ", UIMatchSettings.Settings.Difficulties)}")
            : match;

        string Team(string name, string otherwise)
        {
            var team = options.Text(name) ?? otherwise;
            var able = GameManager.Instance.m_TeamInfo.Where(known => known.isTestEligible || !options.Has("test"));
            return QuickMatch.FindTeam(GameManager.Instance, team) is { } found && able.Contains(found)
                ? found.m_DisplayName
                : throw new UsageException($"\"{team}\" is not available. Choose one of: {string.Join(", ", able.Select(static known => known.m_DisplayName))}");
        }
    }
}

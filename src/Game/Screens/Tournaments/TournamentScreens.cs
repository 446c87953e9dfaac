using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The pages of cups, leagues and tours.</summary>
public static class TournamentScreens
{
    public static ScreenRow[] Rows =>
    [
        new("Tournaments", "Tournaments/Tournaments") { Back = BackRule.Own, Answers = [] },
        new("TournamentTeam", "Tournaments/Team") { Answers = [] },
        new("TournamentSeries", "Tournaments/Series") { Answers = [] },
        new("TournamentHub", "Tournaments/Hub") { Answers = [] },
        new("TournamentCrusade", "Tournaments/Crusade") { Answers = [] },
        new("TournamentGround", "Tournaments/Ground") { Answers = [] },
        new("TournamentFixtures", "Tournaments/Fixtures") { Answers = [] },
        new("TournamentTable", "Tournaments/Table") { Answers = [] },
        new("TournamentLeaders", "Tournaments/Leaders") { Answers = [] },
        new("TournamentResult", "Tournaments/Result") { Answers = [] },
    ];
}

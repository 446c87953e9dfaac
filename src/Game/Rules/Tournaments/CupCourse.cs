using static Sulvaret.Game.TournamentFactory;

namespace Sulvaret.Game;

/// <summary>How far a cup has come, in the words that its pages share: stages, groups and rounds, and what a match decides.</summary>
public sealed class CupCourse(TournamentFactory cup)
{
    private static readonly string[] Eliminator =
        ["QUARTER-FINAL", "QUARTER-FINAL", "QUARTER-FINAL", "QUARTER-FINAL", "SEMI-FINAL", "SEMI-FINAL", "FINAL"];

    private static readonly string[] Qualifier = ["QUALIFIER", "ELIMINATOR", "LAST QUALIFIER", "FINAL"];
    private static readonly string[] Ladder = ["ELIMINATOR", "SEMI-FINAL", "FINAL"];

    private readonly List<Match> knockOut = cup.getFixturesOfKnockoutStage();

    private TournamentPrefs Record => cup.data!;

    private bool IsCrusade => Record.tournamentFormat == TournamentFormat.Crusade;

    /// <summary>All stages of the cup in order, each once.</summary>
    public IReadOnlyList<string> Stages => IsCrusade ? []
        : [Record.totalGroups > 1 ? "GROUP" : "LEAGUE", .. knockOut.Select(StageOf).Select(Short).Distinct()];

    /// <summary>The place among <see cref="Stages"/> of the first match that is still to be played.</summary>
    public int Stage => Record.fixtures.Find(static match => !match.IsDecided) switch
    {
        null => Stages.Count - 1,
        { stage: TournamentStage.League } => 0,
        var match => Stages.ToList().IndexOf(Short(StageOf(match))),
    };

    /// <summary>"GROUP A", or "LEAGUE" where all meet all.</summary>
    public string GroupName(int group) => Record.totalGroups > 1 ? "GROUP " + (char)('A' + group) : "LEAGUE";

    /// <summary>"GROUP A", "SEMI-FINAL", "MATCH 5".</summary>
    public string StageOf(Match match)
    {
        if (match.stage == TournamentStage.League)
        {
            return GroupName(match.group);
        }
        var place = knockOut.IndexOf(match);
        var names = Record.knockoutType switch
        {
            KnockoutType.Qualifier => Qualifier,
            KnockoutType.Bottom_To_Top_Qualifier => Ladder,
            _ => Eliminator,
        };
        return IsCrusade ? $"MATCH {place + 1}" : names[Math.Max(0, names.Length - knockOut.Count + place)];
    }

    /// <summary>"GROUP A, MATCH 3 OF 5" of the player's side, "MATCH 3 OF 14" where all meet all, or the stage.</summary>
    public string RoundOf(Match match)
    {
        if (match.stage == TournamentStage.KnockOut && !IsCrusade)
        {
            return StageOf(match);
        }
        var own = Record.fixtures.FindAll(other => other.stage == match.stage && other.Involves(Record.userTeam));
        var round = $"MATCH {own.IndexOf(match) + 1} OF {own.Count}";
        return Record.totalGroups > 1 ? $"{StageOf(match)}, {round}" : round;
    }

    /// <summary>A group's matches by rounds, in each of which a side plays once; with three sides, in which each pair meets once.</summary>
    public List<List<Match>> RoundsOf(int group)
    {
        var rounds = new List<List<Match>>();
        foreach (var match in cup.getFixturesOfGroup(group))
        {
            if (rounds.Count == 0 || rounds[^1].Exists(other => other.Involves(match.Team1) || other.Involves(match.Team2)))
            {
                rounds.Add([]);
            }
            rounds[^1].Add(match);
        }
        const int pairsOfThree = 3;
        return rounds.TrueForAll(static round => round.Count == 1) ? [.. rounds.SelectMany(static round => round).Chunk(pairsOfThree).Select(static leg => leg.ToList())] : rounds;
    }

    /// <summary>"THE TOP 2 GO ON TO THE SEMI-FINALS".</summary>
    public string GoOn => $"THE TOP {Record.NoOfTeamsInKnockoutStageFromEachGroup} GO ON TO THE {FirstOfKnockOut}";

    private string FirstOfKnockOut => Short(StageOf(knockOut[0])) is var stage && stage.EndsWith("-FINAL", StringComparison.Ordinal) ? stage + "S" : stage;

    /// <summary>What the player's next match decides for him. It promises nothing that other results can take from him.</summary>
    public string AtStake(Match match)
    {
        if (IsCrusade)
        {
            return match == knockOut[^1] ? "ONE MORE WIN, AND ALL ARE BEATEN" : "ONE DEFEAT ENDS THE TOUR";
        }
        if (match.stage == TournamentStage.League)
        {
            return AtStakeInLeague(match);
        }
        if (match == knockOut[^1])
        {
            return $"THE WINNER TAKES THE {Record.name}";
        }
        var place = knockOut.IndexOf(match);
        return Record.knockoutType == KnockoutType.Qualifier && place == 0 ? "THE WINNER IS IN THE FINAL, THE LOSER HAS ANOTHER MATCH"
            : $"THE WINNER GOES ON TO THE {NextAfter(match)}, THE LOSER IS OUT";
    }

    private string NextAfter(Match match) => Record.knockoutType switch
    {
        KnockoutType.Eliminator => StageOf(knockOut.Find(other => other.group == match.group + 1) ?? knockOut[^1]),
        _ => StageOf(knockOut[knockOut.IndexOf(match) + 1]),
    };

    private string AtStakeInLeague(Match match)
    {
        var table = cup.getGroupStandings(match.group);
        var (own, places) = (table.Find(row => row.Team == Record.userTeam)!, Record.NoOfTeamsInKnockoutStageFromEachGroup);
        if (own.matchesPlayed == 0)
        {
            return GoOn;
        }
        var opponent = match.OpponentOf(own.Team);
        if (IsSafe(own.points, opponentsMost: MostOf(opponent)))
        {
            return $"YOU ARE THROUGH TO THE {FirstOfKnockOut}";
        }
        if (IsOut(MostOf(own.Team), opponentsPoints: 0))
        {
            return $"THE {FirstOfKnockOut} CANNOT BE REACHED ANY MORE";
        }
        if (IsSafe(own.points + 2, opponentsMost: MostOf(opponent) - 2))
        {
            return $"A WIN TAKES YOU TO THE {FirstOfKnockOut}";
        }
        if (IsOut(MostOf(own.Team) - 2, opponentsPoints: table.Find(row => row.Team == opponent)!.points + 2))
        {
            return "LOSE, AND YOU ARE OUT";
        }
        var (now, then) = (table.IndexOf(own) + 1, 1 + table.Count(row =>
            row != own && (row.points > own.points + 2 || (row.points == own.points + 2 && row.NetRunRate > own.NetRunRate))));
        return then < now ? $"A WIN LIFTS YOU TO {Ordinal(then)}" : $"A WIN KEEPS YOU {Ordinal(then)}";

        int MostOf(int team) => cup.getTeamPerformance(team)!.points
            + (2 * Record.fixtures.Count(other => !other.IsDecided && other.stage == TournamentStage.League && other.Involves(team)));

        // Run rate may decide, so whoever can draw level counts as ahead.
        bool IsSafe(int points, int opponentsMost) =>
            table.Count(row => row != own && (row.Team == opponent ? opponentsMost : MostOf(row.Team)) >= points) < places;

        bool IsOut(int most, int opponentsPoints) =>
            table.Count(row => row != own && (row.Team == opponent ? Math.Max(row.points, opponentsPoints) : row.points) > most) >= places;
    }

    /// <summary>Where a side of a knock-out match comes from while nobody knows it: "1ST OF GROUP A".</summary>
    public string SeatOf(Match match, bool isFirst)
    {
        var (place, seats) = (knockOut.IndexOf(match), Record.NoOfTeamsInKnockoutStageFromEachGroup * Record.totalGroups);
        switch (Record.knockoutType)
        {
            case KnockoutType.Qualifier:
                return place < 2 ? Seed((2 * place) + (isFirst ? 0 : 1))
                    : place == 2 ? isFirst ? "LOSER OF THE QUALIFIER" : "WINNER OF THE ELIMINATOR"
                    : isFirst ? "WINNER OF THE QUALIFIER" : "WINNER OF THE LAST QUALIFIER";
            case KnockoutType.Bottom_To_Top_Qualifier:
                return !isFirst ? Seed(seats - 2 - place) : place == 0 ? Seed(seats - 1) : "WINNER OF THE " + StageOf(knockOut[place - 1]);
            default:
                var round = knockOut.FindAll(other => other.group == match.group);
                var before = knockOut.FindAll(other => other.group == match.group - 1);
                var seat = round.IndexOf(match);
                return before.Count == 0 ? Seed(isFirst ? seat : seats - 1 - seat)
                    : $"WINNER OF {StageOf(before[0])} {(2 * seat) + (isFirst ? 1 : 2)}";
        }

        // Who qualifies stands group by group, each in the order of its table.
        string Seed(int number) => Record.totalGroups > 1
            ? $"{Ordinal((number % Record.NoOfTeamsInKnockoutStageFromEachGroup) + 1)} OF {GroupName(number / Record.NoOfTeamsInKnockoutStageFromEachGroup)}"
            : Ordinal(number + 1);
    }

    /// <summary>"1ST".</summary>
    public static string Ordinal(int place) => place + (place % 100 is >= 11 and <= 13 ? "TH" : (place % 10) switch { 1 => "ST", 2 => "ND", 3 => "RD", _ => "TH" });

    private string Short(string stage) => Record.knockoutType != KnockoutType.Eliminator && stage != "FINAL" ? "PLAY-OFFS" : stage;
}

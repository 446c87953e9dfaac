namespace Sulvaret.Game;

// Drawing up the fixtures, and bringing a cup up to the player's next match.
public sealed partial class TournamentFactory
{
    /// <summary>A placeholder team; its opponent sits the round out.</summary>
    private const int Bye = -1;

    /// <summary>
    /// Starts or advances the cup, simulating every fixture before the player's next match, and saves. Call it whenever one of the cup's
    /// pages opens.
    /// </summary>
    public void startTournament()
    {
        Cup.NoOfTeamsInTournament = Cup.teamsInTournament.Count;
        var isCrusade = Cup.tournamentFormat == TournamentFormat.Crusade;
        var teams = Cup.totalGroups == 0 ? 0 : Cup.teamsInTournament.Count / Cup.totalGroups;
        Cup.matchesInEachGroup = (isCrusade ? Cup.teamsInTournament.Count - 1 : teams * (teams - 1)) / (Cup.IsHomeAndAwayLeague ? 1 : 2);
        if (Cup.fixtures.Count == 0)
        {
            Cup.fixtures = isCrusade ? DrawUpCrusade()
                : Cup.fixturesFileName.Length > 0 ? [.. DataTable.Read<Match>(World.Current.Resources, GameDataReader.kTournamentDataRootPath + Cup.fixturesFileName)]
                : DrawUpGroups(teams);
            Cup.standings = [.. Cup.teamsInTournament.Select((team, i) => new TeamPerformance { Team = team, group = teams == 0 ? 0 : i / teams })];
            Cup.tournamentWinner = NOT_DECIDED;
            Cup.userStats = [.. Cup.fixtures.Select(static _ => new List<PlayerStat>())];
            Cup.partnershipData = [.. Cup.fixtures.Select(static _ => new List<partnerShipDataByWicket>())];
        }
        while (!Cup.isTournamentFinished && getMatchDataToPlay() is { IsDecided: true } played)
        {
            played.isOutOfGamePlay = true;
        }
        var mayPlay = true;
        AskForSquads(ref mayPlay);
        if (mayPlay)
        {
            decideNonUserWinner();
        }
        ChooseGround();
        GameGoals.Instance.HoldTime(_tournamentType, IsUnderWay);
        saveData();
    }

    /// <summary>The auction league can't simulate matches until the squads have been bought.</summary>
    partial void AskForSquads(ref bool areThere);

    /// <summary>
    /// Builds a round robin by the circle method: the first team stays put while the rest rotate. Each row holds one match's two teams.
    /// Modifies the list.
    /// </summary>
    public int[,] createMatchCombinations(List<int> teamList, int totalMatches)
    {
        if (teamList.Count % 2 == 1)
        {
            teamList.Add(Bye);
        }
        var (matches, row, last) = (new int[totalMatches, 2], 0, teamList.Count - 1);
        for (var round = 0; round < last; round++)
        {
            for (var i = 0; i < teamList.Count / 2; i++)
            {
                if (teamList[i] != Bye && teamList[last - i] != Bye)
                {
                    (matches[row, 0], matches[row, 1]) = (teamList[i], teamList[last - i]);
                    row++;
                }
            }
            var moved = teamList[last];
            teamList.RemoveAt(last);
            teamList.Insert(1, moved);
        }
        return matches;
    }

    private List<Match> DrawUpCrusade()
    {
        Cup.teamsInKnockoutStage = [.. Cup.teamsInTournament];
        return [.. Cup.teamsInTournament
            .Where(team => team != Cup.userTeam)
            .Select(team => new Match { Team1 = Cup.userTeam, Team2 = team, stage = TournamentStage.KnockOut })];
    }

    private List<Match> DrawUpGroups(int teams)
    {
        var fixtures = new List<Match>();
        var once = Cup.IsHomeAndAwayLeague ? Cup.matchesInEachGroup / 2 : Cup.matchesInEachGroup;
        for (var group = 0; group < Cup.totalGroups; group++)
        {
            var pairs = createMatchCombinations([.. Enumerable.Range(0, teams)], once);
            for (var row = 0; row < Cup.matchesInEachGroup; row++)
            {
                // Home and away are swapped for the return match.
                var (home, away) = row < once ? (pairs[row, 0], pairs[row, 1]) : (pairs[row - once, 1], pairs[row - once, 0]);
                fixtures.Add(new Match
                {
                    Team1 = Cup.teamsInTournament[(group * teams) + home],
                    Team2 = Cup.teamsInTournament[(group * teams) + away],
                    group = group,
                });
            }
        }
        for (var i = 0; i < Cup.knockoutMatches; i++)
        {
            fixtures.Add(new Match { Team1 = NOT_DECIDED, Team2 = NOT_DECIDED, stage = TournamentStage.KnockOut, group = Cup.totalGroups });
        }
        return fixtures;
    }

    /// <summary>Picks the conditions for the player's next match in advance: any unlocked ground, and a hard or dry pitch.</summary>
    private void ChooseGround()
    {
        if (getMatchDataToPlay() is { stadium: NOT_DECIDED } next)
        {
            var random = World.Current.Random;
            int[] open = [.. Enumerable.Range(0, Venue.All.Length).Where(StoreTransactionHandler.IsGroundOpen)];
            next.stadium = open[random.Range(0, open.Length)];
            next.stadiumMode = random.Range(0, 2);
            next.pitchType = random.Value <= 0.5f ? GameEntryPrefs.PitchType.Hard : GameEntryPrefs.PitchType.Dry;
        }
    }
}

namespace Sulvaret.Game;

// What the record of a cup says, and who changes it. Only the operations that say so save it.
public sealed partial class TournamentFactory : PlayerDataBase
{
    public MatchKind Kind => MatchKind.OfCup(_tournamentType);

    private TournamentPrefs Cup => data ?? throw new InvalidOperationException("No cup has been taken up.");

    /// <summary>A cup to look at, such as in a list of all; the one that is played stays what it is.</summary>
    public static TournamentFactory Of(Defines.TournamentType tournament)
    {
        if (Instance is { data: not null } played && played._tournamentType == tournament)
        {
            return played;
        }
        var other = new TournamentFactory();
        other.setTournamentType(tournament);
        return other;
    }

    public void saveData() => TournamentPrefs.Record.Save(Cup, Kind);

    /// <summary>The season is lost, with the match of it that waits. Ask the player first.</summary>
    public void deleteOldTournamnet()
    {
        TournamentPrefs.Record.Delete(Kind);
        GamePrefsManager.Instance.ForgetMatch(Kind);
        ForgetAuction();
        GameGoals.Instance.HoldTime(_tournamentType, isUnderWay: false);
        data = null;
        if (GameManager.Instance is var session && session.Kind == Kind)
        {
            session.Initialize();
        }
        setTournamentType(_tournamentType);
    }

    /// <summary>The auction league begins with a new auction.</summary>
    partial void ForgetAuction();

    public bool hasTournamentStarted() => data is { fixtures.Count: > 0 };

    public bool IsUnderWay => hasTournamentStarted() && !isTournamentFinished();

    /// <summary>For the player's side: he has no match left.</summary>
    public bool isTournamentFinished() => Cup.isTournamentFinished;

    public void setUserTeam(int userTeam) => Cup.userTeam = userTeam;

    public int getUserTeam() => Cup.userTeam;

    /// <summary>For a series, whose sides the player chooses.</summary>
    public void setTournamentTeams(List<int> teams) => Cup.teamsInTournament = [.. teams];

    public List<int> getAllTeams() => Cup.teamsInTournament;

    public int GetNumberOfTeam() => Cup.NoOfTeamsInTournament;

    public int getNumberOfGroups() => Cup.totalGroups;

    public TournamentFormat getTournamentFormat() => Cup.tournamentFormat;

    public string getTournamentName() => Cup.name;

    /// <summary>From the table: the picture that a saved season names may have been renamed since.</summary>
    public string getTraphyTexture() => TrophyOf(_tournamentType);

    public int getTournametWinner() => Cup.tournamentWinner;

    public int getRunnerUp() => Cup.tournamentRunnerUp;

    public void setTournamentSettings(UIMatchSettings.Settings settings) => Cup.tournamentSettings = settings;

    /// <summary>A copy for the player's next match, with its own ground, hour and pitch.</summary>
    public UIMatchSettings.Settings getTournamentSettings()
    {
        var settings = Cup.tournamentSettings! with { };
        if (getMatchDataToPlay() is { stadium: not NOT_DECIDED } match)
        {
            (settings.stadium, settings.stadiumMode, settings.pitchType) = (match.stadium, match.stadiumMode, match.pitchType);
        }
        return settings;
    }

    /// <summary>The player's next match, ready to be played; none when he has none left.</summary>
    public MatchSetup? getNextMatch() => getMatchDataToPlay() is not { } match || isTournamentFinished() ? null
        : new MatchSetup(Kind, Cup.userTeam, match.OpponentOf(Cup.userTeam), getTournamentSettings()) { Fixture = getMatchIndex(match) };

    /// <summary>The player wants to play his next match elsewhere, or at another hour; it is saved at once.</summary>
    public void setGroundOfNextMatch(int stadium, int stadiumMode)
    {
        if (getMatchDataToPlay() is { } match)
        {
            (match.stadium, match.stadiumMode) = (stadium, stadiumMode);
            saveData();
        }
    }

    public List<int> getPlayingEleven() => Cup.lastMatchPlayingEleven ??= [];

    /// <summary>Who of the player's side plays, by ids; it is saved at once.</summary>
    public void setPLayingEleven(List<int> playingelevenIds)
    {
        Cup.lastMatchPlayingEleven = [.. playingelevenIds];
        saveData();
    }
}

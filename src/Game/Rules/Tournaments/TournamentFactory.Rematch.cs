namespace Sulvaret.Game;

// A defeat ends a crusade, but the player gets one rematch.
public sealed partial class TournamentFactory
{
    /// <summary>True if the player has lost a crusade and hasn't used the rematch.</summary>
    public bool mayHaveRematch() =>
        Cup is { tournamentFormat: TournamentFormat.Crusade, isTournamentFinished: true, isRematchUsed: false } && Cup.tournamentWinner != Cup.userTeam;

    /// <summary>Undoes the defeat so that the lost match is the player's next one, and saves.</summary>
    public void takeRematch()
    {
        if (!mayHaveRematch())
        {
            return;
        }
        var lost = Cup.fixtures.FindLastIndex(static match => match.IsDecided);
        var match = Cup.fixtures[lost];
        Count(getTeamPerformance(match.goesOn), -match.winnerRuns, -match.winnerBallsPlayed);
        Count(getTeamPerformance(Cup.userTeam), -match.loserRuns, -match.loserBallsPlayed);
        resetMatch(lost);
        match.isOutOfGamePlay = false;
        Cup.teamsInKnockoutStage = Cup.teamsInTournament.FindAll(team => team == Cup.userTeam || Cup.teamsInKnockoutStage.Contains(team));
        Cup.isTournamentFinished = false;
        Cup.tournamentWinner = Cup.tournamentRunnerUp = NOT_DECIDED;
        Cup.isRematchUsed = true;
        // The lost match may still be saved before its ceremony, and must not be resumed instead of the rematch.
        GamePrefsManager.Instance.ForgetMatch(Kind);
        saveData();
    }
}

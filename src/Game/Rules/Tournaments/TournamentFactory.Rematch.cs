namespace Sulvaret.Game;

// One defeat ends a crusade, and one of them may be put right.
public sealed partial class TournamentFactory
{
    /// <summary>The player has lost a crusade and not yet had his second chance.</summary>
    public bool mayHaveRematch() =>
        Cup is { tournamentFormat: TournamentFormat.Crusade, isTournamentFinished: true, isRematchUsed: false } && Cup.tournamentWinner != Cup.userTeam;

    /// <summary>Takes back all that the defeat has changed, so that the lost match is the player's next one; it saves.</summary>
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
        // The lost match may still wait for its ceremony, and must not be taken up in the place of the new one.
        GamePrefsManager.Instance.ForgetMatch(Kind);
        saveData();
    }
}

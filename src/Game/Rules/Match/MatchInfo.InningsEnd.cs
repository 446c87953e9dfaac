namespace Sulvaret.Game;

// The length of an innings, its target, and when it ends.
public sealed partial class MatchInfo
{
    private const int WicketsInSuperOver = 2;

    /// <summary>Wickets that end an innings.</summary>
    public int WicketsOfInnings => gameManager.GameMode == Defines.GameMode.SUPER_OVER ? WicketsInSuperOver : MAX_FALL_OF_WICKETS;

    /// <summary>The score that the side batting second has to beat.</summary>
    public int ScoreToBeat =>
        Rain.Revision is { revisedTargetSecondInning: > 0 } revised ? revised.revisedTargetSecondInning : inningsData[0].TotalRuns;

    /// <summary>Runs that the batting side still needs; null unless this is the last innings.</summary>
    public int? RunsToWin => (IsTest, currentInningsIndex) switch
    {
        (false, 1) => ScoreToBeat + 1 - CurrentInnings.TotalRuns,
        (true, 3) => getTeamRuns(OpponentOf(CurrentInnings.teamId_Batting)) + 1 - getTeamRuns(CurrentInnings.teamId_Batting),
        _ => null,
    };

    /// <summary>Overs of an innings, shortened if it has rained.</summary>
    public int OversOfInnings(int innings) => Rain.Revision is { } revised
        ? innings == 0 ? revised.revisedOversFirstInning : revised.revisedOversSecondInning
        : gameManager.matchSettings.overs;

    /// <summary>True if the innings is over. Once true it stays true, including in the saved match.</summary>
    public bool IsInningsCompleted() => CurrentInnings.isCompleted |= !CurrentInnings.isCompleted && IsInningsOver(0, 0, 0);

    /// <summary>True if a ball that hasn't been scored yet, and may still be undone, would end the innings.</summary>
    /// <param name="legalBalls">1, or 0 if it has to be bowled again.</param>
    public bool WouldEndInnings(int runs, int legalBalls, int wickets) =>
        CurrentInnings.isCompleted || IsInningsOver(runs, legalBalls, wickets);

    /// <summary>Marks the end of the innings and, after rain, works out the score to beat.</summary>
    private void NoteInningsEnd()
    {
        // Decide on a declaration once per ball, so that later checks for the end of the innings use no random numbers.
        CurrentInnings.isCompleted |= IsTest && !IsInningsCompleted() && canAiDeclare();
        if (!IsInningsCompleted() || currentInningsIndex != 0 || IsTest)
        {
            return;
        }
        Rain.StartRainIfDue(this);
        if (Rain.State.isDLInEffect)
        {
            Rain.CalculateRevisedScore(this);
        }
    }

    private bool IsInningsOver(int runs, int legalBalls, int wickets)
    {
        var innings = CurrentInnings;
        if (innings.TeamWickets + wickets >= WicketsOfInnings || runs >= RunsToWin)
        {
            return true;
        }
        return IsTest ? getTotalOversBowled() >= TestOvers : innings.TeamBallsFaced + legalBalls >= OversOfInnings(currentInningsIndex) * 6;
    }
}

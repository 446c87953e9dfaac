/*
 * Turns one batsman's and one bowler's figures into the six texts of a summary line; each call of
 * Show writes them all, with an empty string for whatever is missing, so nothing stays from an
 * earlier call.
 */
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A row of the summary: one of the best batsmen on its left, one of the best bowlers on its right.</summary>
public sealed class UIEndOfInningRowItem : Component
{
    [Child("BatsmanName")]
    private readonly Text batsmanName = null!;

    [Child("RunsScored")]
    private readonly Text runsScored = null!;

    [Child("BallsFaced")]
    private readonly Text ballsFaced = null!;

    [Child("BowlerName")]
    private readonly Text bowlerName = null!;

    [Child("RunsAndWickets")]
    private readonly Text runsAndWickets = null!;

    [Child("BallsBowled")]
    private readonly Text ballsBowled = null!;

    /// <summary>
    /// Either man may be null, which blanks his half only. Without hasBalls the two bracketed
    /// counts go, while runs and wickets stay.
    /// </summary>
    public void Show(BatsmanController.BatsmanStats? batsman, BowlerController.BowlerStats? bowler, bool hasBalls)
    {
        batsmanName.Value = batsman?.name.ToUpperInvariant() ?? "";
        runsScored.Value = batsman is null ? "" : batsman.runScored + (batsman.IsAtTheCrease ? "*" : "");
        ballsFaced.Value = batsman is null || !hasBalls ? "" : $"({batsman.ballFaced})";
        bowlerName.Value = bowler?.name.ToUpperInvariant() ?? "";
        // Wickets come first: three wickets for 27 runs read "3-27".
        runsAndWickets.Value = bowler is null ? "" : $"{bowler.wicketTaken}-{bowler.runsGiven}";
        ballsBowled.Value = bowler is null || !hasBalls ? "" : $"({InningsSheet.OversOf(bowler.ballsBowled)})";
    }
}

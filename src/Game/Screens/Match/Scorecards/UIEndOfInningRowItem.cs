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

    public void ShowBatsman((string Name, BatsmanController.BatsmanStats? Figures) batsman, bool hasBalls)
    {
        var figures = batsman.Figures;
        batsmanName.Value = figures is null ? "" : batsman.Name.ToUpperInvariant();
        runsScored.Value = figures is null ? "" : figures.runScored + (figures.IsAtTheCrease ? "*" : "");
        ballsFaced.Value = figures is null || !hasBalls ? "" : $"({figures.ballFaced})";
    }

    public void ShowBowler((string Name, BowlerController.BowlerStats? Figures) bowler, bool hasBalls)
    {
        var figures = bowler.Figures;
        bowlerName.Value = figures is null ? "" : bowler.Name.ToUpperInvariant();
        runsAndWickets.Value = figures is null ? "" : InningsSheet.FiguresOf(figures);
        ballsBowled.Value = figures is null || !hasBalls ? "" : $"({InningsSheet.OversOf(figures.ballsBowled)})";
    }
}

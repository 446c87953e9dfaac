using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A bowler's line on the scorecard.</summary>
public sealed class UIScoreCardBowlingRowItem : Component
{
    [Child("Name")]
    private readonly Text playerName = null!;

    [Child("Overs")]
    private readonly Text overs = null!;

    [Child("Mdns")]
    private readonly Text maidenOvers = null!;

    [Child("RunsGiven")]
    private readonly Text runsGiven = null!;

    [Child("WicketsTaken")]
    private readonly Text wicketsTaken = null!;

    [Child("Economy")]
    private readonly Text economy = null!;

    public void Show(string name, BowlerController.BowlerStats bowler)
    {
        playerName.Value = name.ToUpperInvariant();
        overs.Value = InningsSheet.OversOf(bowler.ballsBowled);
        maidenOvers.Value = bowler.maidenOver.ToString();
        runsGiven.Value = bowler.runsGiven.ToString();
        wicketsTaken.Value = bowler.wicketTaken.ToString();
        economy.Value = InningsSheet.EconomyOf(bowler);
    }
}

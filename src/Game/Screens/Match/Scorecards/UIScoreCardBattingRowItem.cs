using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A batsman's line on the scorecard: highlighted if he is at the crease, dimmed if he is yet to bat.</summary>
public sealed class UIScoreCardBattingRowItem : Component
{
    [Child("Name")]
    private readonly Text playerName = null!;

    [Child("PlayerType")]
    private readonly Image playerType = null!;

    [Child("BattingStatus1")]
    private readonly Text battingStatus1 = null!;

    [Child("BattingStatus2")]
    private readonly Text battingStatus2 = null!;

    [Child("RunsScored")]
    private readonly Text runsScored = null!;

    [Child("BallsFaced")]
    private readonly Text ballsFaced = null!;

    [Child("Fours")]
    private readonly Text fours = null!;

    [Child("Sixes")]
    private readonly Text sixes = null!;

    [Child("StrikeRate")]
    private readonly Text strikeRate = null!;

    [Child("NotOut")]
    private readonly SceneObject notOut = null!;

    public void Show(InningsSheet innings, int battingPlace)
    {
        var index = innings.PlayerAt(battingPlace);
        var (player, batsman) = (innings.BattingPlayers[index], innings.Batsmen[index]);
        var styles = World.Interface.Styles;
        var isWaiting = batsman.batStatus == BatsmanController.BattingStatus.kYetToBat;
        var isIn = batsman.IsAtTheCrease;

        playerName.Value = player.Name.ToUpperInvariant();
        playerType.Vector = PlayerTypeIcons.Of(player.PlayerCategory);
        (battingStatus1.Value, battingStatus2.Value) = isWaiting ? ("", "") : isIn ? ("", "NOT OUT") : innings.Dismissal(batsman);
        runsScored.Value = isWaiting ? "" : batsman.runScored.ToString();
        ballsFaced.Value = isWaiting ? "" : batsman.ballFaced.ToString();
        fours.Value = isWaiting ? "" : batsman.fours.ToString();
        sixes.Value = isWaiting ? "" : batsman.sixes.ToString();
        strikeRate.Value = batsman.ballFaced == 0 ? "" : MathF.Round(100f * batsman.runScored / batsman.ballFaced, MidpointRounding.AwayFromZero).ToString();
        notOut.SetActive(isIn);

        var (ink, quiet) = (styles.Color("Ink"), styles.Color("InkMute"));
        playerName.Color = isWaiting ? quiet : ink;
        playerName.Style = styles.Text(isIn ? "strong" : "name") with { Size = 42 };
        playerType.Color = isWaiting ? quiet : ink;
        battingStatus1.Color = quiet;
        battingStatus2.Color = isIn ? ink : quiet;
        runsScored.Color = ink;
        ballsFaced.Color = isIn ? ink : quiet;
    }
}

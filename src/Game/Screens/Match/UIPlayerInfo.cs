using Sulvaret.Engine.Interface;
using static Sulvaret.Game.CutScenesController.CutSceneID;

namespace Sulvaret.Game;

/// <summary>
/// The line at the foot of the picture that tells who is seen: in scenes, and in the replay of a wicket or a milestone. While
/// the player has something to do it stays away.
/// </summary>
public sealed class UIPlayerInfo : Component, IFrameStep
{
    [Child("Plate")]
    private readonly SceneObject plate = null!;

    [Child("Plate/Field")]
    private readonly Image field = null!;

    [Child("Plate/Field/Flag")]
    private readonly TeamBadge flag = null!;

    [Child("Plate/Rival")]
    private readonly Image rivalField = null!;

    [Child("Plate/Rival/Flag")]
    private readonly TeamBadge rivalFlag = null!;

    [Child("Plate/Words/Name")]
    private readonly Text playerName = null!;

    [Child("Plate/Words/Detail")]
    private readonly Text detail = null!;

    [Child("Plate/Words/Figure")]
    private readonly Text figure = null!;

    private ScoredBall? ball;
    private (CutScenesController.CutSceneID Scene, bool IsReplay)? shown;

    private static GamePlayController Match => GamePlayController.Instance;

    private static MatchInfo Info => Match.m_MatchInfo;

    protected override void OnStarted() => Match.Scorer.BallScored += Remember;

    void IFrameStep.FrameStep()
    {
        if (!World.HasViewer)
        {
            return;
        }
        var now = (Match.m_CutScenesController.m_CurrentCutSceneID, ReplayManager.Instance.isReplay);
        if (now != shown)
        {
            shown = now;
            plate.SetActive(Info is not null && Show());
            if (plate.IsActiveSelf)
            {
                World.Interface.Motion.Enter(plate.RequireComponent<Element>(), new Vector2(0, 48));
            }
        }
    }

    private void Remember(ScoredBall scored) => ball = scored;

    /// <returns>Whether there is somebody to name.</returns>
    private bool Show()
    {
        switch (Match.m_CutScenesController.m_CurrentCutSceneID)
        {
            case kBattingTeamWalkIn1:
                var pair = Info.currentPlayingBatsmenStats;
                return Write(SideOf(Info.CurrentInnings), $"{pair[0].name}  &  {pair[1].name}", Info.CurrentInnings.TeamBallsFaced == 0 ? "OPENING PAIR" : "", "");
            case KNationalAnthem:
                var (own, other) = (GameManager.Instance.GetTeamInfo(Info.userTeam)!, GameManager.Instance.GetTeamInfo(Info.opponentTeam)!);
                Write(own, $"{own.m_DisplayName}  v  {other.m_DisplayName}", $"{Venue.Current.Caption}   {LengthOfMatch}".ToUpperInvariant(), "");
                (_, rivalField.Color) = Badge.ColorsOf(own, other);
                rivalFlag.Show(other);
                rivalField.Object.SetActive(true);
                return true;
            case KPresentation:
                var best = PlayerOfTheMatch.Of(Info);
                return Write(TeamOf(best.Player), best.Player.Name, "MAN OF THE MATCH", best.Figures);
            case KFieldingTeamWin or KBattingTeamWinA when MatchOutcome.Of(Info) is { Winner: { } winner } outcome:
                return Write(winner, winner.m_DisplayName, "WON BY " + outcome.Margin, "");
        }
        if (ReplayManager.Instance is not { isReplay: true, m_ReplayType: ReplayType.kNone } || ball is null)
        {
            return false;
        }
        var sheet = new InningsSheet(Info, ball.Innings);
        return ball.IsWicket ? ShowDismissed(sheet, ball.DismissedID) : ShowMilestone(sheet, ball);
    }

    private bool ShowDismissed(InningsSheet sheet, int id)
    {
        if (sheet.Batsmen.Find(batsman => batsman.ID == id) is not { } dismissed)
        {
            return false;
        }
        var (fielder, bowler) = sheet.Dismissal(dismissed);
        return Write(sheet.BattingTeam, dismissed.name, (dismissed.runScored == 0 ? "DUCK   " : "") + $"{fielder}  {bowler}".Trim(), $"{dismissed.runScored} ({dismissed.ballFaced})");
    }

    private bool ShowMilestone(InningsSheet sheet, ScoredBall scored) =>
        sheet.Batsmen.Find(batsman => batsman.ID == scored.StrikerID) is { runScored: >= 50 } striker
        && (striker.runScored - scored.Runs) / 50 < striker.runScored / 50
        && Write(sheet.BattingTeam, striker.name, striker.runScored >= 100 ? "HUNDRED" : "FIFTY", $"{striker.runScored} ({striker.ballFaced})");

    private bool Write(TeamInfo team, string name, string says, string number)
    {
        field.Color = Badge.Of(team).Field;
        flag.Show(team);
        rivalField.Object.SetActive(false);
        (playerName.Value, detail.Value, figure.Value) = (name.ToUpperInvariant(), says, number);
        detail.Object.SetActive(says.Length > 0);
        figure.Object.SetActive(number.Length > 0);
        return true;
    }

    private static string LengthOfMatch => GameManager.Instance switch
    {
        { IsTestMatch: true } => "TEST MATCH",
        { GameMode: Defines.GameMode.SUPER_OVER } => "SUPER OVER",
        var session => session.matchSettings.overs + " OVERS",
    };

    private static TeamInfo TeamOf(PlayerDataBase.PlayerDetails player) =>
        GameManager.Instance.GetTeamInfo(Info.userPlayerDetails.Exists(other => other.ID == player.ID) ? Info.userTeam : Info.opponentTeam)!;

    private static TeamInfo SideOf(MatchInfo.InningsData innings) => GameManager.Instance.GetTeamInfo(innings.teamId_Batting)!;
}

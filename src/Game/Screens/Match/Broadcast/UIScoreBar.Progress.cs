using System.Globalization;

namespace Sulvaret.Game;

/// <content>The strip's run rates, targets and projected scores.</content>
public sealed partial class UIScoreBar
{
    private void ShowProgress(MatchInfo info, int limit)
    {
        var innings = info.CurrentInnings;
        var balls = innings.TeamBallsFaced;
        var rate = MathF.Round(innings.RunRate, 2);
        BattingSideInfo.Value = "";
        if (balls > 0)
        {
            if (!IsTest && innings.RunsInAOver.Length > 0)
            {
                ShowInBox(OverCaption, innings.RunsInAOver);
            }
            else if (bowlingSpeedHeaderText.Value == OverCaption)
            {
                // Those balls belong to the over that has just ended.
                ShowInBox("", "");
            }
            BattingSideInfo.Value = "CUR RR " + WithTwoDecimals(rate);
        }
        if (IsTest)
        {
            BattingSideInfo.Value = balls % 2 == 1 ? info.testDayAndSessionText(info.sessionCount) : info.testInningsText();
        }

        if (info.currentInningsIndex == 1)
        {
            ShowChase(info, limit);
        }
        else if (World.Random.Range(0, 10) <= 3 && limit != 1 && rate >= 1 && info.inningsData[0].TeamBallsFaced / 6 > limit / 2)
        {
            ShowInBox("PROJECTED SCORE", info.ProjectedTotal.ToString());
        }
    }

    /// <summary>Shows what the chasing side needs, in a form picked at random for each ball.</summary>
    private void ShowChase(MatchInfo info, int limit)
    {
        var innings = info.CurrentInnings;
        var target = info.ScoreToBeat + 1;
        var needed = target - innings.TotalRuns;
        var ballsLeft = (limit * 6) - innings.TeamBallsFaced;
        if (needed == 0 || ballsLeft == 0)
        {
            return;
        }
        switch (World.Random.Range(0, 17))
        {
            case <= 3:
                ShowInBox("REQ RR", WithTwoDecimals(MathF.Round((float)needed / ballsLeft * 6, 2)));
                break;
            case <= 7:
                ShowInBox(info.Rain.Revision is null ? "TARGET" : "TARGET (DLS)", target.ToString());
                break;
            case <= 9:
                ShowInBox(needed == 1 ? "1 RUN IN" : $"{needed} RUNS IN", ballsLeft == 1 ? "1 BALL" : $"{ballsLeft} BALLS");
                break;
        }
    }

    private void ShowInBox(string caption, string value) =>
        (bowlingSpeedHeaderText.Value, bowlingSpeedText.Value) = (caption, value);

    private static string WithTwoDecimals(float value) => value.ToString("0.00", CultureInfo.InvariantCulture);
}

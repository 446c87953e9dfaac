using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Both sides in one chart: the current innings and the one before it.</summary>
public abstract class OversScreen : StatisticsScreen
{
    [Child("Sheet/Chart")]
    private readonly OverChart chart = null!;

    [Child("Sheet/First")]
    private readonly SceneObject first = null!;

    [Child("Sheet/Second")]
    private readonly SceneObject second = null!;

    protected override void Load()
    {
        var earlier = Math.Max(0, Match.currentInningsIndex - 1);
        var isSecond = Match.currentInningsIndex > 0;
        chart.Show(Match);
        ShowScore(first, earlier);
        second.SetActive(isSecond);
        if (isSecond)
        {
            ShowScore(second, earlier + 1);
        }
    }

    private static void ShowScore(SceneObject head, int innings)
    {
        var sheet = new InningsSheet(Match, innings);
        head.RequireComponent<TeamBadge>("Badge").Show(sheet.BattingTeam);
        head.RequireComponent<Text>("Name").Value = sheet.BattingTeam.m_Abbreviation;
        head.RequireComponent<Text>("Score").Value = sheet.Data.Score;
    }
}

using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Every partnership of the innings in play, and what each of the two gave to it.</summary>
public sealed class UIPartnership : StatisticsScreen
{
    // A side that has hardly begun has no long bars yet.
    private const float ShortestFullBar = 30;
    private const float HeightOfRows = 680;
    private const float HighestRow = 112;

    [Child("Sheet/PanelBody")]
    private readonly SceneObject rows = null!;

    [Child("Sheet/PanelHeader")]
    private readonly SceneObject header = null!;

    protected override void Load()
    {
        var sheet = new InningsSheet(Match, Match.currentInningsIndex);
        var rate = sheet.Data.TeamBallsFaced == 0 ? 0 : MathF.Round(sheet.Data.TotalRuns * 6f / sheet.Data.TeamBallsFaced, 2);
        header.FindChild("TeamFlag")!.RequireComponent<TeamBadge>().Show(sheet.BattingTeam);
        Write("TeamName", sheet.BattingTeam.m_Abbreviation);
        Write("Total", sheet.Total);
        Write("NameLabel", string.Create(CultureInfo.InvariantCulture, $"RUN RATE {rate}"));
        Write("Extras", $"EXTRAS {sheet.Data.Extras}");
        Write("Overs", $"OVERS {sheet.Overs}");

        StatsManager.partnerShipData[] partnerships =
            [.. (Statistics.PartnershipsOf(sheet.Index) ?? []).Where(static pair => pair.firstPlayerName.Length > 0 && pair.secondPlayerName.Length > 0)];
        var longest = partnerships.Append(new()).Max(static pair => Math.Max(pair.firstPlayerRuns, pair.secondPlayerRuns));
        var made = rows.GetComponentsBelow<PartnershipRow>();
        for (var i = 0; i < made.Count; i++)
        {
            made[i].Object.SetActive(i < partnerships.Length);
            if (i < partnerships.Length)
            {
                made[i].Object.RequireComponent<Element>().Height = MathF.Min(HighestRow, HeightOfRows / partnerships.Length);
                made[i].Show(i, partnerships[i], MathF.Max(ShortestFullBar, longest));
            }
        }

        void Write(string child, string text) => header.FindChild(child)!.RequireComponent<Text>().Value = text;
    }
}

using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Every partnership of the current innings, with each batsman's share.</summary>
public sealed class UIPartnership : StatisticsScreen
{
    private const float HeightOfRows = 680;
    private const float HighestRow = 112;

    [Child("Sheet/PanelBody")]
    private readonly SceneObject rows = null!;

    [Child("Sheet/PanelHeader")]
    private readonly SceneObject header = null!;

    protected override void Load()
    {
        var sheet = new InningsSheet(Match, Match.currentInningsIndex);
        header.RequireComponent<TeamBadge>("TeamFlag").Show(sheet.BattingTeam);
        Write("TeamName", sheet.BattingTeam.m_Abbreviation);
        Write("Total", sheet.Data.Score);
        Write("NameLabel", string.Create(CultureInfo.InvariantCulture, $"RUN RATE {sheet.Data.RunRate:0.00}"));
        Write("Extras", $"EXTRAS {sheet.Data.Extras}");
        Write("Overs", $"OVERS {sheet.Data.Overs}");

        var stands = Statistics.StandsOf(sheet.Index);
        var made = rows.GetComponentsBelow<PartnershipRow>();
        foreach (var row in made)
        {
            row.Object.RequireComponent<Element>().Height = MathF.Min(HighestRow, HeightOfRows / Math.Max(1, stands.Count));
        }
        PartnershipRow.Show(made, stands);

        void Write(string child, string text) => header.RequireComponent<Text>(child).Value = text;
    }
}

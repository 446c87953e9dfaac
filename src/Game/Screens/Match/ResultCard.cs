using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One side on the result: its total, and the two players who did most.</summary>
public sealed class ResultCard : Component
{
    [Child("Head")]
    private readonly Image head = null!;

    [Child("Head/Flag")]
    private readonly TeamBadge flag = null!;

    [Child("Head/TeamName")]
    private readonly Text teamName = null!;

    [Child("Head/Score")]
    private readonly Text score = null!;

    [Child("Lines/Overs")]
    private readonly Text overs = null!;

    [Child("Lines/Player1/Name")]
    private readonly Text firstName = null!;

    [Child("Lines/Player1/Figure")]
    private readonly Text firstFigure = null!;

    [Child("Lines/Player2/Name")]
    private readonly Text secondName = null!;

    [Child("Lines/Player2/Figure")]
    private readonly Text secondFigure = null!;

    public void Show(InningsSheet innings, Color color, IReadOnlyList<(string Name, string Figure)> players)
    {
        head.Color = color;
        flag.Show(innings.BattingTeam);
        teamName.Value = innings.BattingTeam.m_DisplayName;
        score.Value = innings.Data.Score;
        overs.Value = innings.Data.Overs + " OVERS";
        (firstName.Value, firstFigure.Value) = LineOf(players, 0);
        (secondName.Value, secondFigure.Value) = LineOf(players, 1);
    }

    private static (string Name, string Figure) LineOf(IReadOnlyList<(string Name, string Figure)> players, int place) =>
        place < players.Count ? (players[place].Name.ToUpperInvariant(), players[place].Figure) : ("", "");
}

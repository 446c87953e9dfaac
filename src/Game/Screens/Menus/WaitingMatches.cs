using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The matches that were left, to choose one from.</summary>
public sealed class WaitingMatches : Component
{
    [Child("Rows")]
    private readonly SceneObject rows = null!;

    protected override void OnCreated()
    {
        foreach (var match in WaitingMatch.All)
        {
            var row = Layouts.MakeCopy("WaitingMatch", rows);
            row.Name = match.Title;
            row.FindChild("Team")!.RequireComponent<TeamBadge>().Show(match.Team);
            row.FindChild("Against")!.RequireComponent<TeamBadge>().Show(match.Against);
            row.FindChild("Sides")!.RequireComponent<Text>().Value = $"{match.Team.m_DisplayName} v {match.Against.m_DisplayName}";
            row.FindChild("Title")!.RequireComponent<Text>().Value = match.Title;
            row.FindChild("Score")!.RequireComponent<Text>().Value = match.Score;
            row.RequireComponent<Button>().Clicked += match.TakeUp;
        }
    }
}

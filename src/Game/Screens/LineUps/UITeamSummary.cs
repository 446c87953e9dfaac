using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Before a quick match: two lists, there almost at once.</summary>
public sealed class UITeamSummary : LineUp
{
    private const float DelayPerPlayer = 0.015f;

    [Child("Team1")]
    private readonly SceneObject _team1Description = null!;

    [Child("Team2")]
    private readonly SceneObject _team2Description = null!;

    /// <summary>Whoever plays quickly wants the ball, and has picked his men before.</summary>
    protected override float ShownFor => 1.5f;

    protected override void Show(LineUpSide user, LineUpSide opponent)
    {
        SetTeamData(_team1Description, user, 0);
        SetTeamData(_team2Description, opponent, PlayingEleven.Size);
    }

    private static void SetTeamData(SceneObject place, LineUpSide side, int shownBefore)
    {
        side.WriteHead(place.FindChild("Head")!);
        var squad = place.FindChild("Squad")!;
        for (var i = 0; i < side.Players.Count; i++)
        {
            var row = i < squad.Transform.Children.Count ? squad.Transform.Children[i].Object : Layouts.MakeCopy("SquadRow", squad);
            row.RequireComponent<UISquadWidget>().SetData(i + 1, side.NameOf(side.Players[i]), side.Players[i].PlayerCategory, (shownBefore + i) * DelayPerPlayer);
        }
    }
}

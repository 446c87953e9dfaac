using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The line-up for a quick match: two plain lists that appear almost at once.</summary>
public sealed class UITeamSummary : LineUp
{
    private const float DelayPerPlayer = 0.015f;

    [Child("Team1")]
    private readonly SceneObject _team1Description = null!;

    [Child("Team2")]
    private readonly SceneObject _team2Description = null!;

    /// <summary>Kept short: the player has just picked the eleven and wants to get on with the match.</summary>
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

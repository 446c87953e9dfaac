using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A row of a ranking: rank, portrait, name, team and figure. The user's own players get a white row.</summary>
public sealed class RankedMan : Component
{
    public void Show(int rank, CupMan man, bool isOwn, TeamFaces faces)
    {
        var styles = World.Interface.Styles;
        var ink = styles.Color(isOwn ? "Ink" : "Chalk");
        Object.RequireComponent<Image>().Color = styles.Color(isOwn ? "Chalk" : "Board");
        Object.Write("Rank", $"{rank}", ink);
        Object.Write("Name", man.Name, ink);
        Object.Write("Figure", man.Figure, ink);
        Object.RequireComponent<TeamBadge>("Badge").Show(man.Team);
        if (man.Player is { } player)
        {
            faces.Hang(Object.RequireComponent<Portrait>("Frame/Face"), player, man.Team);
        }
    }
}

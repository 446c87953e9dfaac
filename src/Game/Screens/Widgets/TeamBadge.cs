using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

public sealed class TeamBadge : Graphic
{
    private Badge? badge;

    public void Show(TeamInfo team) => badge = Badge.Of(team);

    protected override void Draw(Brush brush, Area area) => badge?.Draw(brush, World.Interface.Styles, area, Color);
}

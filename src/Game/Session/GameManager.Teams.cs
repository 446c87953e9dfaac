namespace Sulvaret.Game;

public sealed partial class GameManager
{
    public TeamInfo? GetTeamInfo(int teamID) => throw new NotImplementedException();
}

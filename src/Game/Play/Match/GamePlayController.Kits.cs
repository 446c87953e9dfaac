namespace Sulvaret.Game;

public sealed partial class GamePlayController
{
    /// <summary>Who wears what in this innings; whoever draws the men asks it.</summary>
    public MatchJerseyColors matchColors;

    /// <summary>Dresses both sides for the innings that begins.</summary>
    public void SetPlayerJerseyTexture()
    {
        var session = GameManager.Instance;
        if (session.GetTeamInfo(session.userTeam) is not { } userTeam || session.GetTeamInfo(session.opponentTeam) is not { } opponent)
        {
            return;
        }
        // The player's side keeps its first kit in both innings.
        var own = ResourcesUtil.GetJerseyColor(userTeam);
        var other = Kit.Against(own.Jersey, ResourcesUtil.GetJerseyColor(opponent));
        matchColors = session.isUserBatting ? new MatchJerseyColors(own, other) : new MatchJerseyColors(other, own);
    }
}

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
        var (batting, bowling) = session.isUserBatting ? (userTeam, opponent) : (opponent, userTeam);
        matchColors = new MatchJerseyColors(ResourcesUtil.GetJerseyColor(batting), ResourcesUtil.GetJerseyColor(bowling));
        Object.GetComponentBelow<BatsmanRBWUI>()?.UpdateColor(matchColors.battingColor.Jersey);
    }
}

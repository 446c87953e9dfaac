namespace Sulvaret.Game;

public sealed partial class GamePlayController
{
    /// <summary>Each side's colours in this innings, used to dress the figures.</summary>
    public MatchJerseyColors matchColors;

    /// <summary>Chooses both sides' colours for the new innings.</summary>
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

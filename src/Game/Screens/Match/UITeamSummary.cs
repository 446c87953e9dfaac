using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Both elevens line up after the toss.</summary>
public sealed class UITeamSummary : Component
{
    private const float DelayPerPlayer = 0.015f;

    /// <summary>Real seconds after which the match goes on by itself.</summary>
    private const float ShownFor = 4;

    [Child("Team1")]
    private readonly SceneObject _team1Description = null!;

    [Child("Team2")]
    private readonly SceneObject _team2Description = null!;

    [Child("Btn_Next")]
    private readonly Button _nextButton = null!;

    private static GameManager Session => GameManager.Instance;

    private static GamePlayController Match => GamePlayController.Instance;

    protected override void OnCreated() => _nextButton.Clicked += OnClickNext;

    protected override void OnEnabled()
    {
        StartSequence(GoOn());
        var (user, opponent) = (Session.GetTeamInfo(Session.userTeam)!, Session.GetTeamInfo(Session.opponentTeam)!);
        var (userColor, opponentColor) = Badge.ColorsOf(user, opponent);
        SetTeamData(_team1Description, user, userColor, Match.m_MatchInfo.userPlayerDetails, 0);
        SetTeamData(_team2Description, opponent, opponentColor, Match.m_MatchInfo.opponentPlayerDetails, 11);
    }

    private IEnumerator<Wait> GoOn()
    {
        yield return Wait.RealSeconds(ShownFor);
        if (_nextButton.CanBePressed)
        {
            _nextButton.Click();
        }
    }

    private static void SetTeamData(
        SceneObject side, TeamInfo team, Color color, List<PlayerDataBase.PlayerDetails> players, int shownBefore)
    {
        side.FindChild("Head")!.RequireComponent<Image>().Color = color;
        side.FindChild("Head/Logo")!.RequireComponent<TeamBadge>().Show(team);
        side.FindChild("Head/Name")!.RequireComponent<Text>().Value = team.m_DisplayName.ToUpperInvariant();
        var squad = side.FindChild("Squad")!;
        for (var i = 0; i < players.Count; i++)
        {
            var row = i < squad.Transform.Children.Count ? squad.Transform.Children[i].Object : Layouts.MakeCopy("SquadRow", squad);
            row.RequireComponent<UISquadWidget>().SetData(i + 1, players[i], (shownBefore + i) * DelayPerPlayer);
        }
    }

    private void OnClickNext()
    {
        World.Interface.Screens.Close(this);
        SoundManager.Instance.StopMainMenuSound();
        SoundManager.Instance.PlaySoundOfCrowd();
        Match.Flow.Report(Ending.LineUpSeen);
    }
}

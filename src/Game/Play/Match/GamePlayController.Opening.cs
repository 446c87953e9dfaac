namespace Sulvaret.Game;

/// <summary>From the finished scene to the first ball: venue, toss, line-up, choice of players.</summary>
public sealed partial class GamePlayController
{
    /// <summary>Called once by the scene's builder, when every actor and screen is in its place.</summary>
    public void Initialize()
    {
        BuildTickLists();
        MatchBooks.Open(Scorer);
        CommentaryManager.Instance.Follow(Scorer);
        GameManager.Instance.statsManager.InitializeStats();
        if (GameManager.Instance is { GameMode: not Defines.GameMode.NETS, isTossScreenShown: false, matchSettings: not null })
        {
            InstantiateMatchInfo(bLoadOnlyPlayerDetails: true);
        }
    }

    /// <summary>The venue is in place: begins with the toss, or where a saved match was left.</summary>
    public void OnStadiumLoaded(Action onFinished)
    {
        var session = GameManager.Instance;
        m_Stadium = World.Scenes.Find<Stadium>();
        m_GroundObject = m_Stadium?.m_Ground;
        m_BallController.OnStadiumLoaded();
        if (m_Stadium is null)
        {
            World.Log.Error("The match needs a venue: no Stadium was loaded");
        }
        m_Stadium?.SetStadiumMode(TimeOfDay(session));

        StadiumEntryFinished();
        Flow.Report(Ending.VenueReached);
        onFinished();
    }

    /// <summary>A test match moves on through the day with its sessions, two steps later when it is played under lights.</summary>
    private GameManager.StadiumMode TimeOfDay(GameManager session)
    {
        var isNight = session.matchSettings.stadiumMode != 0;
        if (session.IsTestMatch)
        {
            return (GameManager.StadiumMode)(((m_MatchInfo?.sessionCount ?? 0) % Defines.testSessionsInADay) + (isNight ? 2 : 0));
        }
        return isNight ? GameManager.StadiumMode.Night : GameManager.StadiumMode.Afternoon;
    }

    public void showStadiumEntry()
    {
        HideObjectsForCutScenes(bHideBatsman: true);
        m_ReplayCameraController.ActivateCamera(Defines.ReplayCameraType.StadiumEntryCamera);
        CommentaryManager.Instance.PlayCommentaryWithFIleName(Venue.Current.EntryLine);
    }

    public void StadiumEntryFinished()
    {
        m_Stadium?.SetObjectsActive();
        CommentaryManager.Instance.StopSound();
    }

    /// <summary>The toss is settled, so it is known who bats: the match gets its state.</summary>
    public void OnTossCompleted()
    {
        SetPlayerJerseyTexture();
        InstantiateMatchInfo(bLoadOnlyPlayerDetails: false);
    }

    /// <param name="bLoadOnlyPlayerDetails">True before the toss, when nobody is to be sent to the middle yet.</param>
    public void InstantiateMatchInfo(bool bLoadOnlyPlayerDetails)
    {
        m_MatchInfo = new MatchInfo();
        m_MatchInfo.Initialize(m_RainController.Plan);
        if (!bLoadOnlyPlayerDetails && !GameManager.Instance.IsNets)
        {
            var stop = m_MatchInfo.ScoreDecidedBall(Scorer);
            SendToTheMiddle(isNewOver: stop is PlayStop.EndOfOver or PlayStop.Rain);
        }
    }

    private void SendToTheMiddle(bool isNewOver)
    {
        var isPlayerBowling = GameManager.Instance.IsPlayerBowling;
        if (!m_MatchInfo.isBowlerSelected)
        {
            if (!isPlayerBowling)
            {
                m_BowlerController.SelectOpponentBowler();
            }
        }
        else if (!isPlayerBowling || m_MatchInfo.UserBowlerStats.Exists(record => record.ID == m_MatchInfo.currentBowlerStats?.ID))
        {
            m_BowlerController.SetBowlerStats(m_MatchInfo.currentBowlerStats, isResumed: !isNewOver);
        }
        else
        {
            m_MatchInfo.isBowlerSelected = false;
        }
        m_BatsmanController.SetStatsFromPrefs(m_MatchInfo.currentPlayingBatsmenStats);
    }

    /// <summary>Those whom the match has called after this ball come to the middle; whom the player is to choose comes later.</summary>
    internal void BringInNewMen(ScoredBall ball)
    {
        if (ball.IsWicket && m_MatchInfo.isBatsmanSelected)
        {
            m_BatsmanController.WelcomeNewcomer();
        }
        if (ball.EndsOver && m_MatchInfo.isBowlerSelected)
        {
            m_BowlerController.SetBowlerStats(m_MatchInfo.currentBowlerStats);
        }
    }

    /// <summary>Lets the player choose who bats or bowls next, and goes on when nobody is to be chosen.</summary>
    public void ShowPlayerSelectionScreen()
    {
        var session = GameManager.Instance;
        if (m_BowlerController.isInningsCompleted())
        {
            m_MatchInfo.isBatsmanSelected = m_MatchInfo.isBowlerSelected = true;
        }
        var choosesBatsman = session.IsPlayerBatting && !m_MatchInfo.isBatsmanSelected;
        var choosesBowler = session.IsPlayerBowling && !m_MatchInfo.isBowlerSelected;
        if (choosesBatsman)
        {
            World.Interface.Screens.Open("BatsmanSelection");
        }
        if (choosesBowler)
        {
            World.Interface.Screens.Open("BowlerSelection");
        }
        if (choosesBatsman || choosesBowler)
        {
            HideObjectsForCutScenes(bHideBatsman: true);
            // There is no play yet that must wait: the ground behind the choice stays alive.
            session.SetTimeScale(1);
        }
        else
        {
            Flow.Report(Ending.NobodyToChoose);
        }
    }

    public void StartMatch()
    {
        var session = GameManager.Instance;
        if (!session.isMatchActive && !session.IsNets)
        {
            // From the first ball on the match can be taken up again.
            session.isMatchActive = true;
            session.SaveGameEntryPrefs();
        }
        var innings = m_MatchInfo.CurrentInnings;
        World.Log.Information("Play starts at {Runs}-{Wickets} after {Balls} balls", innings.TotalRuns, innings.TeamWickets, innings.TeamBallsFaced);
        SetGamePaused(false);
        ResetGamePlayCycle(bUpdateScore: false, showTransition: true);
        m_BowlerController.UpdateBowlingTypeUI(forReplay: false);
        m_KeeperController.SetInitialPosition();
    }
}

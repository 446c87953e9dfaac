using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Match;

/// <summary>
/// A match that is scored without being played: real state, scorers and records, with balls supplied by the test. The computer makes all decisions
/// unless the test asks otherwise.
/// </summary>
public sealed class ScoringBench : IDisposable
{
    private static readonly ContentFolder Content = ContentFolder.Find();

    private readonly World world;
    private readonly WorldEntry entry;

    public ScoringBench(
        int overs = 20, ulong seed = 1, bool isTest = false, bool isUserBatting = true, bool isPlayed = false,
        Func<IResourceStore, IResourceStore>? resources = null)
    {
        world = GameWorld.Create(new WorldOptions { Resources = resources?.Invoke(Content) ?? Content, Seed = seed, FailsFast = true });
        entry = world.Enter();
        Session = GameManager.Instance;
        Session.matchType = isTest ? Defines.MatchType.TEST_MATCH : Defines.MatchType.NORMAL;
        Session.isComputerOnly = !isPlayed;
        Session.isUserBatting = isUserBatting;
        Session.userTeam = 0;
        Session.opponentTeam = 1;
        Session.matchSettings = new UIMatchSettings.Settings
        {
            overs = overs, maxOversPerBowler = Math.Max(1, overs / 5), difficulty = "MEDIUM",
        };
        foreach (var _ in GameplayScene.Build(world))
        {
        }
        Coordinator = GamePlayController.Instance;
        world.Frame(0);
        Coordinator.InstantiateMatchInfo(bLoadOnlyPlayerDetails: false);
        Session.isMatchActive = true;
        // A pending replay holds back every scorecard, so the test can see which one was requested.
        Coordinator.isReplayEnabled = true;
        if (isPlayed)
        {
            ChoosePlayers();
        }
    }

    public GameManager Session { get; }

    public GamePlayController Coordinator { get; }

    public MatchInfo Match => Coordinator.m_MatchInfo;

    public MatchInfo.InningsData Innings => Match.CurrentInnings;

    public BatsmanController Batsmen => Coordinator.m_BatsmanController;

    public BowlerController Bowler => Coordinator.m_BowlerController;

    /// <summary>The card that the last ball asked for.</summary>
    public UIScoreCard.ScoreCardEvent Card => ReplayManager.Instance.scoreCardEvent;

    private void ChoosePlayers()
    {
        if (Session.isUserBatting)
        {
            Batsmen.SetUserBatsman(Match.userPlayerDetails[0].ID);
            Batsmen.SetUserBatsman(Match.userPlayerDetails[1].ID);
            Match.isBatsmanSelected = true;
        }
        else
        {
            Bowler.SetBowlerStats(new BowlerController.BowlerStats(Match.UserBowlerStats[^1]));
            Match.isBowlerSelected = true;
        }
    }

    /// <summary>Scores one ball, as happens at the end of a delivery.</summary>
    public void Score(Delivery ball)
    {
        ReplayManager.Instance.scoreCardEvent = UIScoreCard.ScoreCardEvent.kNone;
        Coordinator.m_BallController.mb_HitBat = ball.HitsBat;
        Bowler.m_BowlerStats.isAIBowlerSideChanged = true;
        Bowler.mb_IsWideBall = ball.IsWide;
        Bowler.mb_IsNoBall = ball.IsNoBall;
        Bowler.mb_IsBye = ball.IsBye;
        Bowler.mb_IsLegBye = ball.IsLegBye;
        Bowler.mb_IsDeadBall = ball.IsDead;
        Batsmen.mb_IsOut = false;
        Batsmen.mb_IsRunOut = ball.Out == BatsmanController.BattingStatus.kRunOut;
        Batsmen.mb_RBWHasCrossedMidPitch = ball.HasCrossed;
        Batsmen.m_RunsTaken = 0;
        Batsmen.m_RunsTakenWhileRunning = Batsmen.mi_RunsWhenWicketBroke = ball.Runs;
        if (ball.Out is { } kind)
        {
            var victim = ball.IsNonStrikerOut ? Batsmen.GetNonStrikeBatsmanStats() : Batsmen.GetOnStrikeBatsmanStats();
            Batsmen.mi_BatsmanIDRBW = Batsmen.mb_IsRunOut ? victim.ID : -1;
            Batsmen.SetBatsmanOutEvent(kind);
        }
        var runs = Batsmen.GetScoreEvent2();
        Bowler.UpdateScoreAndStats(Batsmen.UpdateScoreAndStats(runs, Bowler.GetExtraRunEvent(), Batsmen.m_BatsmanOutEvent));
    }

    /// <summary>Runs the world for some seconds.</summary>
    public void Play(float seconds)
    {
        const float frame = 0.016f;
        for (var time = 0f; time < seconds; time += frame)
        {
            world.Frame(frame);
        }
    }

    public void ChangeInnings(bool followOn = false)
    {
        Coordinator.ChangeInnings(followOn);
        Coordinator.isReplayEnabled = true;
    }

    public void Dispose()
    {
        entry.Dispose();
        world.Dispose();
    }

    /// <param name="Runs">Runs completed, or the value of the boundary.</param>
    public readonly record struct Delivery(int Runs = 0, BatsmanController.BattingStatus? Out = null)
    {
        public bool HitsBat { get; init; } = true;

        public bool IsWide { get; init; }

        public bool IsNoBall { get; init; }

        public bool IsBye { get; init; }

        public bool IsLegBye { get; init; }

        public bool IsDead { get; init; }

        public bool IsNonStrikerOut { get; init; }

        public bool HasCrossed { get; init; }
    }
}

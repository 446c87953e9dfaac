using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Match;

/// <summary>Helpers that run whole matches and describe their state.</summary>
internal static class MatchBench
{
    private const float FrameTime = 0.04f;

    private static readonly CutScenesController.CutSceneID[] Ceremony =
        [CutScenesController.CutSceneID.KMatchEndPlayerGreet, CutScenesController.CutSceneID.KPresentation];

    public static void StartIn(this QuickMatch match, World world)
    {
        using var entered = world.Enter();
        match.Start();
        world.Load();
    }

    /// <summary>Plays a computer-versus-computer match up to its first ball.</summary>
    public static GamePlayController PlayToFirstBall(this World world, int overs = 20)
    {
        new QuickMatch("INDIA", "AUSTRALIA", overs) { IsComputerOnly = true }.StartIn(world);
        while (!world.HasBegun())
        {
            world.Frame(FrameTime);
        }
        return world.Match();
    }

    /// <summary>Hands the batting or the bowling side over to the player.</summary>
    public static void TakeOver(bool bats)
    {
        var session = GameManager.Instance;
        (session.isComputerOnly, session.isUserBatting) = (false, bats);
    }

    /// <summary>Resumes the saved match, as the menus do.</summary>
    public static void Resume(this World world, bool isComputerOnly = true)
    {
        using var entered = world.Enter();
        GameManager.Instance.isComputerOnly = isComputerOnly;
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.GAMEPLAY);
        world.Load();
    }

    /// <summary>Skips ahead from the pause menu, which must be open.</summary>
    /// <param name="span">The button for how much to skip.</param>
    public static void SkipAhead(this World world, string span)
    {
        foreach (var button in (string[])["SKIP AHEAD", span, "SKIP"])
        {
            world.Interface.Screens.Press(button);
        }
    }

    public static void PlayFor(this World world, float seconds)
    {
        for (var left = seconds; left > 0 && !world.IsMatchOver(); left -= FrameTime)
        {
            world.Frame(FrameTime);
        }
    }

    public static GamePlayController Match(this World world)
    {
        using var entered = world.Enter();
        return GamePlayController.Existing!;
    }

    public static bool HasBegun(this World world) => world.Match() is { isMatchStarted: true };

    public static bool IsMatchOver(this World world) =>
        world.Match() is { } match && Ceremony.Contains(match.m_CutScenesController.m_CurrentCutSceneID);

    /// <summary>A summary of all the state that a player would notice changing.</summary>
    public static string Describe(this World world)
    {
        using var entered = world.Enter();
        var match = GamePlayController.Instance;
        var info = match.m_MatchInfo;
        var innings = info.CurrentInnings;
        // A replay moves the batsmen back to where they stood, so use their records to see who is on strike.
        var pair = match.m_BatsmanController.m_BatsmenStats;
        var (striker, partner) = pair[1].batStatus == BatsmanController.BattingStatus.kOnStrikerEnd ? (pair[1], pair[0]) : (pair[0], pair[1]);
        return $"""
            innings {info.currentInningsIndex}, user bats {GameManager.Instance.isUserBatting}
            first {info.inningsData[0].TotalRuns}/{info.inningsData[0].TeamWickets}
            now {innings.TotalRuns}/{innings.TeamWickets}, balls {innings.TeamBallsFaced}, bouncers {innings.bounceBallCount}, extras {innings.Extras}, free hit {match.m_BowlerController.mb_IsFreeHit} [{innings.RunsInAOver}]
            striker {striker.name} {striker.runScored} ({striker.ballFaced}), partner {partner.name} {partner.runScored} ({partner.ballFaced})
            bowler {info.currentBowlerStats?.name} {info.currentBowlerStats?.wicketTaken}/{info.currentBowlerStats?.runsGiven} ({info.currentBowlerStats?.ballsBowled})
            field {innings.iFieldingMode} {innings.iFieldingType} {innings.iFieldingCategary}
            reviews {innings.iBattingTeamDRSReview}, {innings.iBowllngTeamDRSReview}
            partnership {info.currentPartnerShip}
            """;
    }

    /// <summary>The state of the ball cycle, for the failure message when a match stalls.</summary>
    public static string Standstill(this GamePlayController match) =>
        $"bowler {match.m_BowlerController.m_BowlerDeliveryState}, ball {match.m_BallController.m_CurrentBallState},"
        + $" scene {match.m_CutScenesController.m_CurrentCutSceneID}, wipe {match.transitionController.currentTransitionId},"
        + $" paused {match.mb_IsGamePaused}, screen {match.World.Interface.Screens.Top?.Name},"
        + $" replay {ReplayManager.Instance.isReplay} {ReplayManager.Instance.m_ReplayType}, due {match.isReplayEnabled},"
        + $" disarmed {match.wasGameplayResetCalled}, boundary {match.m_BatsmanController.IsBoundary}";

    private static void Load(this World world)
    {
        while (GameManager.Instance.IsLoading || GamePlayController.Existing?.m_MatchInfo is null)
        {
            world.Frame(FrameTime);
        }
        world.Frame(FrameTime);
    }
}

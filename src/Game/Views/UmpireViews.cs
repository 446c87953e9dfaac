using static Sulvaret.Game.UmpireController.UmpireSignal;

namespace Sulvaret.Game;

/// <summary>The umpires' signals and referrals.</summary>
internal static class UmpireViews
{
    private const float FrameTime = 1f / 60;
    private const int LongestWait = 60 * 60 * 20;

    public static IEnumerable<View> All =>
    [
        new("third-umpire", "The third umpire checks a run-out, by day", static () => AskThirdUmpire(isNight: false)),
        new("third-umpire-night", "The same under floodlights", static () => AskThirdUmpire(isNight: true)),
        new("third-umpire-stumping", "The third umpire looks at a close stumping, from the keeper's take", ReferStumping),
        new("umpire-signals", "The umpire gives one signal after another", GiveSignals),
    ];

    private static void GiveSignals()
    {
        new QuickMatch("INDIA", "AUSTRALIA", 50) { IsComputerOnly = true }.Start();
        for (var frame = 0; frame < LongestWait && GamePlayController.Existing is not { isMatchStarted: true, IsBallUnscored: true }; frame++)
        {
            World.Current.Frame(FrameTime);
        }
        GamePlayController.Instance.m_UmpireController.SetUmpireSignals(
            [kWideBall, kNoBall, kFreehit, kBye, kLegbye, kDeadBall, kWarningBounceBall, kBoundary4, kBoundary6],
            BatsmanController.BattingStatus.kNone, UmpireController.UmpireType.kBowlingEnd, 0, isFromCutScene: true);
    }

    /// <summary>Plays until there is a throw at the stumps, and refers it to the third umpire.</summary>
    private static void AskThirdUmpire(bool isNight)
    {
        new QuickMatch("INDIA", "AUSTRALIA", 50) { IsComputerOnly = true, Stadium = 3 }.Start();
        RunOutData? asked = null;
        for (var frame = 0; !World.Current.Interface.Screens.IsOpen("ThirdUmpire"); frame++)
        {
            if (frame > LongestWait)
            {
                throw new InvalidOperationException("Nothing was referred to the third umpire.");
            }
            // If the umpires have already ruled on this throw, wait for the next one.
            if (GamePlayController.Existing is { isMatchStarted: true, IsBallUnscored: true } match && !ReplayManager.Instance.isReplay
                && ReplayManager.Instance.replayData.runOutData is { ballThrowType: not Ball.ThrowType.kNone } thrown && thrown != asked)
            {
                asked = thrown;
                Ask(match);
            }
            World.Current.Frame(FrameTime);
        }
        if (isNight)
        {
            GamePlayController.Instance.m_Stadium!.SetStadiumMode(GameManager.StadiumMode.Night);
        }
    }

    private static void Ask(GamePlayController match)
    {
        var batsmen = match.m_BatsmanController;
        batsmen.mb_IsRunOut = true;
        batsmen.mi_BatsmanIDRBW = batsmen.GetOnStrikeBatsmanStats().ID;
        match.m_UmpireController.SetUmpireSignals(
            [UmpireController.UmpireSignal.kThirdUmpire], BatsmanController.BattingStatus.kRunOut, UmpireController.UmpireType.kBowlingEnd, 0, isFromCutScene: false);
    }

    /// <summary>The player charges the spinners until a close stumping comes up.</summary>
    private static void ReferStumping()
    {
        const int mostInnings = 40;
        const int framesInInnings = 60 * 60 * 60;
        var world = World.Current;
        for (var innings = 0; innings < mostInnings; innings++)
        {
            ScriptedMatch.Play(toss: true, static _ => !GameManager.Instance.IsLoading, overs: 20);
            var (match, player) = (GamePlayController.Instance, new ScriptedPlayer(world, habits: new PlayerHabits(0.1f, ChargesSpin: true)));
            for (var frame = 0; frame < framesInInnings && GameManager.Instance.isUserBatting; frame++)
            {
                if (ReplayManager.Instance.m_ReplayType != ReplayType.kThirdUmpireStumping)
                {
                    player.Act();
                }
                else if (match.m_KeeperController.mb_BallCaught)
                {
                    return;
                }
                world.Frame(ScriptedMatch.FrameTime);
            }
        }
        throw new InvalidOperationException("No close stumping came up.");
    }
}

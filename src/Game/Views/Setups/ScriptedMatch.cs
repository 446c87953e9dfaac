namespace Sulvaret.Game;

/// <summary>Plays the game up to the moment that a view or test needs.</summary>
internal static class ScriptedMatch
{
    public const float FrameTime = 1f / 60;

    private const int LongestWait = 60 * 60 * 20;

    /// <param name="toss">True if the player bats first; null stops at the toss.</param>
    public static void Play(
        bool? toss, Func<GamePlayController, bool> isThere, bool isBeginner = false, string team = "INDIA", string against = "PAKISTAN", int overs = 2)
    {
        if (!isBeginner)
        {
            FirstOvers.Skip();
        }
        new QuickMatch(team, against, overs).Start();
        if (toss is { } batsFirst)
        {
            var session = GameManager.Instance;
            session.isUserBatting = batsFirst;
            session.tossResult = batsFirst
                ? Defines.TossResult.kUserWonTheTossAndDecidedToBat
                : Defines.TossResult.kUserWonTheTossAndDecidedToBowl;
        }
        PlayOn(isThere);
    }

    /// <summary>Lets a scripted player continue the match until the condition is true.</summary>
    public static void PlayOn(Func<GamePlayController, bool> isThere)
    {
        var world = World.Current;
        var player = new ScriptedPlayer(world);
        for (var frame = 0; frame < LongestWait; frame++)
        {
            if (GamePlayController.Existing is { m_MatchInfo: not null, m_UIInGameHUD: not null } match && isThere(match))
            {
                return;
            }
            player.Act();
            world.Frame(FrameTime);
        }
        throw new InvalidOperationException("The match never reached the expected state.");
    }

    public static void Skip(SimulationType span)
    {
        var match = GamePlayController.Instance;
        match.Flow.Report(match.SkipPlay(span));
    }

    public static void AwaitLoad() => Await(static () => !GameManager.Instance.IsLoading);

    /// <summary>Waits until the opening flyover has ended.</summary>
    public static void AwaitControls()
    {
        AwaitLoad();
        Await(static () => GamePlayController.Instance.m_UIInGameHUD.m_MainPanelHUD.IsActiveInHierarchy);
    }

    private static void Await(Func<bool> isThere)
    {
        for (var frame = 0; !isThere(); frame++)
        {
            if (frame == LongestWait)
            {
                throw new InvalidOperationException("The game never reached the expected state.");
            }
            World.Current.Frame(FrameTime);
        }
    }

    public static void RunFrames(int count)
    {
        for (var frame = 0; frame < count; frame++)
        {
            World.Current.Frame(FrameTime);
        }
    }

    public static bool IsPlayerBatting(GamePlayController match) =>
        match.m_BatsmanController.Display?.m_BattingJoyStick is { IsActiveInHierarchy: true };

    public static bool IsBowlingControlShown(GamePlayController match) =>
        match.m_UIInGameHUD.m_MainPanelHUD.FindChild("BowlingControls")!.Transform.Children.Exists(static child => child.Object.IsActiveInHierarchy);
}

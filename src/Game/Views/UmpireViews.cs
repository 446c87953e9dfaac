namespace Sulvaret.Game;

/// <summary>What an umpire cannot decide at once.</summary>
internal static class UmpireViews
{
    public static IEnumerable<View> All =>
    [
        new("third-umpire", "The third umpire looks at a close run, by day", static () => AskThirdUmpire(isNight: false)),
        new("third-umpire-night", "The same under floodlights", static () => AskThirdUmpire(isNight: true)),
    ];

    /// <summary>Plays up to a throw at the striker's wicket, which the umpires then leave to the third.</summary>
    private static void AskThirdUmpire(bool isNight)
    {
        new QuickMatch("INDIA", "AUSTRALIA") { IsComputerOnly = true, IsNight = isNight }.Start();
        PlayTo(static match => match.IsBallUnscored && ReplayManager.Instance.replayData.runOutData is { ballThrowType: not Ball.ThrowType.kNone });
        var match = GamePlayController.Instance;
        var batsmen = match.m_BatsmanController;
        batsmen.mb_IsRunOut = true;
        batsmen.mi_BatsmanIDRBW = batsmen.GetOnStrikeBatsmanStats().ID;
        match.m_UmpireController.SetUmpireSignals(
            [UmpireController.UmpireSignal.kThirdUmpire], BatsmanController.BattingStatus.kRunOut, UmpireController.UmpireType.kBowlingEnd, 0, isFromCutScene: false);
        PlayTo(static match => match.World.Interface.Screens.IsOpen("ThirdUmpire"));
    }

    private static void PlayTo(Func<GamePlayController, bool> isThere)
    {
        while (GamePlayController.Existing is not { m_MatchInfo: not null } match || !isThere(match))
        {
            World.Current.Frame(1f / 60);
        }
    }
}

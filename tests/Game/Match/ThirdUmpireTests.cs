using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Game.Tests.Match;

public sealed class ThirdUmpireTests
{
    /// <summary>The replay shows the throw again with the same men and the same ball; the score is that of the real one.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void A_close_run_keeps_its_runs_and_whose_they_are(bool isOffTheBat, bool isOut)
    {
        const int completed = 2;
        using var world = GameBench.Make(seed: 2);
        new QuickMatch("INDIA", "AUSTRALIA", 5) { IsComputerOnly = true }.StartIn(world);
        using var entered = world.Enter();
        var match = GamePlayController.Instance;
        while (!match.IsBallUnscored)
        {
            world.Frame(0.04f);
        }
        ScoredBall? scored = null;
        match.BallScored += ball => scored ??= ball;
        var batsmen = match.m_BatsmanController;
        match.m_BallController.mb_HitBat = isOffTheBat;
        match.m_BowlerController.mb_IsBye = !isOffTheBat;
        batsmen.m_RunsTakenWhileRunning = completed;
        batsmen.mi_RunsWhenWicketBroke = completed;
        if (isOut)
        {
            batsmen.mb_IsRunOut = true;
            batsmen.mi_BatsmanIDRBW = batsmen.GetOnStrikeBatsmanStats().ID;
        }
        match.m_UmpireController.SetUmpireSignals(
            [UmpireController.UmpireSignal.kThirdUmpire], BattingStatus.kRunOut, UmpireController.UmpireType.kBowlingEnd, 0, isFromCutScene: false);
        for (var start = world.Clock.RealTime; scored is null && world.Clock.RealTime < start + 90;)
        {
            world.Frame(0.04f);
        }
        Assert.Equal(
            (isOffTheBat ? completed : 0, isOffTheBat ? 0 : completed, isOut), (scored!.Runs, scored.Extras, scored.IsWicket));
    }
}

using static Sulvaret.Game.BatsmanController;
using static Sulvaret.Game.BowlerController;

namespace Sulvaret.Game;

/// <summary>Sets up the nets with the chosen batsman and bowler.</summary>
internal static class Practice
{
    private static readonly BatsmanType[] Batsmen = [BatsmanType.Defensive, BatsmanType.Balanced, BatsmanType.Radical, BatsmanType.Brute];
    private static readonly BatsmanHand[] BattingHands = [BatsmanHand.kRightHand, BatsmanHand.kLeftHand];
    private static readonly BowlerType[] Bowlers = [BowlerType.kFast, BowlerType.kMedium, BowlerType.kOffSpin, BowlerType.kLegSpin];
    private static readonly BowlerArm[] BowlingArms = [BowlerArm.kLeft, BowlerArm.kRight];
    private static readonly BowlingSide[] BowlingSides = [BowlingSide.kOverTheWicket, BowlingSide.kRoundTheWicket];

    /// <summary>Starts practice, or restarts it with different players.</summary>
    public static void Begin()
    {
        var match = GamePlayController.Instance;
        GameManager.Instance.isUserBatting = NetsSetting.Player.Chosen == 0;
        match.m_BatsmanController.SetBatsmanStatsForNets(Batsmen[NetsSetting.Batsman.Chosen], BattingHands[NetsSetting.BattingHand.Chosen]);
        match.m_BowlerController.SetBowlerStatsForNets(
            Bowlers[NetsSetting.Bowler.Chosen], BowlingArms[NetsSetting.BowlingArm.Chosen], BowlingSides[NetsSetting.BowlingSide.Chosen]);
        match.SetPlayerJerseyTexture();
        match.StartMatch();
    }
}

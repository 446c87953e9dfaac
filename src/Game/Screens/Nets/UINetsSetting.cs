using Sulvaret.Engine.Interface;
using static Sulvaret.Game.BatsmanController;
using static Sulvaret.Game.BowlerController;

namespace Sulvaret.Game;

/// <summary>Who bats and who bowls in the nets. It opens before practice and, as its pause, whenever the player wants.</summary>
public sealed class UINetsSetting : Component, IBackReceiver
{
    private static readonly BatsmanType[] BatsmanTypes = [BatsmanType.Defensive, BatsmanType.Balanced, BatsmanType.Radical, BatsmanType.Brute];
    private static readonly BatsmanHand[] BatsmanHands = [BatsmanHand.kRightHand, BatsmanHand.kLeftHand];
    private static readonly BowlerType[] BowlerTypes = [BowlerType.kFast, BowlerType.kMedium, BowlerType.kOffSpin, BowlerType.kLegSpin];
    private static readonly BowlerArm[] BowlerArms = [BowlerArm.kLeft, BowlerArm.kRight];
    private static readonly BowlingSide[] BowlerSides = [BowlingSide.kOverTheWicket, BowlingSide.kRoundTheWicket];

    [Child("Body/Button_Next")]
    private readonly Button next = null!;

    [Child("Body/Button_Back")]
    private readonly Button back = null!;

    private static GameManager Session => GameManager.Instance;

    private static GamePlayController Match => GamePlayController.Instance;

    protected override void OnCreated()
    {
        Offer("Player", ["BAT", "BOWL"], Session.iNetsBattingNBowlingIndex, static chosen => Session.iNetsBattingNBowlingIndex = chosen);
        Offer("BatsmanType", ["DEFENSIVE", "BALANCED", "RADICAL", "BRUTE"], Session.iNetsBatsmanType, static chosen => Session.iNetsBatsmanType = chosen);
        Offer("BatsmanHand", ["RIGHT", "LEFT"], Session.iNetsBatsmanHand, static chosen => Session.iNetsBatsmanHand = chosen);
        Offer("BowlerType", ["FAST", "MEDIUM", "OFF SPIN", "LEG SPIN"], Session.iNetsBowlerType, static chosen => Session.iNetsBowlerType = chosen);
        Offer("BowlerHand", ["LEFT", "RIGHT"], Session.iNetsBowlerHand, static chosen => Session.iNetsBowlerHand = chosen);
        Offer("BowlerSide", ["OVER", "AROUND"], Session.iNetsBowlerside, static chosen => Session.iNetsBowlerside = chosen);
        next.Clicked += OnNextButtonClick;
        back.Clicked += Session.LeaveNets;
    }

    bool IBackReceiver.OnBackKey()
    {
        back.Click();
        return true;
    }

    /// <summary>Begins, or goes on with other players.</summary>
    internal void OnNextButtonClick()
    {
        World.Interface.Screens.Close(this);
        Session.isUserBatting = Session.iNetsBattingNBowlingIndex == 0;
        Match.m_BatsmanController.SetBatsmanStatsForNets(BatsmanTypes[Session.iNetsBatsmanType], BatsmanHands[Session.iNetsBatsmanHand]);
        Match.m_BowlerController.SetBowlerStatsForNets(
            BowlerTypes[Session.iNetsBowlerType], BowlerArms[Session.iNetsBowlerHand], BowlerSides[Session.iNetsBowlerside]);
        Match.SetPlayerJerseyTexture();
        Match.StartMatch();
    }

    private void Offer(string name, string[] values, int chosen, Action<int> choose)
    {
        var row = Object.FindChild("Body/Rows")!.FindChild(name)!.RequireComponent<ChoiceRow>();
        row.Offer(values, chosen);
        row.Changed += choose;
    }
}

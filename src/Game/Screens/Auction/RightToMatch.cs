using System.Globalization;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A man of the player's last season is sold to another club: he may match the price. Who does not answer lets him go.</summary>
public sealed class RightToMatch : Component, IScreen, IFrameStep
{
    private const float TimeToAnswer = 10;

    [Child("Plate")]
    private readonly SceneObject plate = null!;

    [Child("Plate/Timer/Left")]
    private readonly Ring ring = null!;

    private float rtmTimeLeft;
    private bool isAway;

    void IScreen.OnOpened(object? argument)
    {
        (rtmTimeLeft, isAway) = (TimeToAnswer, false);
        var (auction, sale) = (AuctionManager.Instance, AuctionController.Instance.Sale!);
        var (purse, price) = (auction.getWalletBalanceOfTeam(auction.UserTeam), AuctionWords.Price(sale.Price));
        var bidder = GameManager.Instance.GetTeamInfo(sale.Bidder)!;
        var field = Badge.Of(bidder).Field;
        plate.RequireComponent<Image>().Color = field;
        plate.RequireComponent<BadgeFigure>("Charge").Show(Badge.Of(bidder), field);
        plate.Write("Title", "KEEP HIM?");
        plate.Write("Says", $"{bidder.m_DisplayName} PAY {price} FOR {sale.Man.name.ToUpperInvariant()}");
        plate.Write("Purse", $"THEN YOU HAVE {purse - sale.Price} L AND {AuctionWords.Cards(auction.getTeamData(auction.UserTeam)!.rtmsAvailable - 1)}");
        plate.Write("AcceptButton/Label", $"MATCH {price}");
    }

    void IFrameStep.FrameStep()
    {
        // Nobody loses a star because he had to look at another window: the time stands still until he presses something.
        isAway = World.Input.HasPlayerLeft || (isAway && !World.Input.HasPress);
        if (isAway)
        {
            return;
        }
        rtmTimeLeft -= World.Clock.FrameTime;
        ring.Share = rtmTimeLeft / TimeToAnswer;
        plate.Write("Timer/Seconds", MathF.Ceiling(MathF.Max(0, rtmTimeLeft)).ToString(CultureInfo.InvariantCulture));
        if (rtmTimeLeft <= 0)
        {
            Answer(isUsed: false);
        }
    }

    protected override void OnCreated()
    {
        plate.RequireComponent<Button>("AcceptButton").Clicked += () => Answer(isUsed: true);
        plate.RequireComponent<Button>("DeclineButton").Clicked += () => Answer(isUsed: false);
    }

    private void Answer(bool isUsed)
    {
        World.Interface.Screens.Close(this);
        AuctionController.Instance.AnswerCard(isUsed);
    }
}

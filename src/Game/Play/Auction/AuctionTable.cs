namespace Sulvaret.Game;

/// <summary>A team's table. What its bidder reports comes from the hall.</summary>
public sealed class AuctionTable
{
    private readonly AuctionHall hall;
    private readonly AuctionChar[] charactersOfTable;
    private readonly AuctionChar mainChar;

    internal AuctionTable(AuctionHall hall, TeamInfo team, int tableNum)
    {
        (this.hall, this.tableNum, teamId) = (hall, tableNum, team.m_TeamID);
        charactersOfTable = [.. Enumerable.Range(0, HallPlan.Seats).Select(seat => AuctionChar.Seat(this, team, seat))];
        mainChar = charactersOfTable[HallPlan.BidderSeat];
    }

    public int teamId { get; }

    internal int tableNum { get; }

    internal AuctionHall Hall => hall;

    internal bool IsAwaited => mainChar.IsAwaited;

    /// <summary>Everybody looks up for the next man; reports nothing.</summary>
    public void announce() => Tell(AuctionChar.CharTriggers.Announce);

    /// <summary>The paddle goes up: <see cref="AuctionChar.AnimEventTag.BidRaised"/> within .6 s, then <see cref="AuctionChar.AnimEventTag.BidFinished"/>.</summary>
    public void Bid() => Do(AuctionChar.CharTriggers.Bid);

    /// <summary>The card to match goes up: <see cref="AuctionChar.AnimEventTag.RtmCardRaised"/>.</summary>
    public void Rtm() => Do(AuctionChar.CharTriggers.RTM);

    /// <summary>The card stays on the table: <see cref="AuctionChar.AnimEventTag.RtmCanceled"/>.</summary>
    public void RtmReject() => Do(AuctionChar.CharTriggers.RTM_Cancel);

    /// <summary>They have him: <see cref="AuctionChar.AnimEventTag.SoldWinCelebrated"/>.</summary>
    public void celebrateWin()
    {
        Do(AuctionChar.CharTriggers.SoldWin);
        SoundManager.Instance.PlayGameSFX("fieldingClapping");
    }

    /// <summary>They were beaten; it is seen behind the winner's joy and reports nothing.</summary>
    public void celebrateLost() => Tell(AuctionChar.CharTriggers.SoldLost);

    /// <summary>Nobody wanted him: <see cref="AuctionChar.AnimEventTag.Unsold"/>.</summary>
    public void playUnsold() => Do(AuctionChar.CharTriggers.Unsold);

    /// <summary>Cuts everybody at the table short.</summary>
    public void ResetAllTriggers()
    {
        foreach (var man in charactersOfTable)
        {
            man.ResetAllTriggers();
        }
    }

    /// <summary>Cuts to the table.</summary>
    public void setCamera() => hall.Cameras?.ShowTable(tableNum);

    internal void SetDetail(bool castsShadow, float within)
    {
        foreach (var man in charactersOfTable)
        {
            var figure = man.Object.RequireComponent<ActorFigure>();
            (figure.CastsShadow, figure.DetailWithin) = (castsShadow, within);
        }
    }

    internal void EndNow() => mainChar.EndNow();

    private void Do(AuctionChar.CharTriggers order)
    {
        hall.Galvor.Idle();
        hall.GoOn();
        switch (order)
        {
            case AuctionChar.CharTriggers.Bid:
                hall.Cameras?.ShowBid(tableNum);
                break;
            case AuctionChar.CharTriggers.SoldWin:
                hall.Cameras?.ShowJoy(tableNum);
                break;
            default:
                setCamera();
                break;
        }
        Tell(order);
    }

    private void Tell(AuctionChar.CharTriggers order)
    {
        foreach (var man in charactersOfTable)
        {
            man.setTrigger(order);
        }
    }
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The auction's screens, shown over the hall.</summary>
public static class AuctionScreens
{
    private static readonly string[] Next = ["Btn_Next"];

    public static ScreenRow[] Rows =>
    [
        new("AuctionRetention", "Auction/Retention") { Back = BackRule.Own, StopsPlay = true, Answers = Next },
        new("AuctionPool", "Auction/Laptop") { Back = BackRule.Refused, StopsPlay = true, Answers = Next },
        new("AuctionLaptop", "Auction/Laptop") { StopsPlay = true, Answers = [] },
        new("AuctionPause", "Auction/Pause") { StopsPlay = true, SilencesPlay = true, Answers = [] },
        new("AuctionSquads", "Auction/Squads") { Back = BackRule.Refused, StopsPlay = true, Answers = Next },
    ];
}

namespace Sulvaret.Game;

/// <summary>The hall in which the auction is held, and its display.</summary>
public static class AuctionScene
{
    public static IEnumerable<float> Build(World world)
    {
        yield return 0.2f;
        var room = AuctionController.Open();
        yield return 0.8f;
        AuctionHUD.Build(room);
        yield return 1;
    }
}

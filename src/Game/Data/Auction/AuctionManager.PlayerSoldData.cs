namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    public sealed class PlayerSoldData
    {
        public int playerID = -1;
        public int soldAt;
        public SOLD_TYPE soldType;
    }
}

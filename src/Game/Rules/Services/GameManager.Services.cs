namespace Sulvaret.Game;

public sealed partial class GameManager
{
    public void setRewardMultiplier() => rewardMultiplier = FirebaseRemoteConfigHandler.GetRewardMultiplier();
}

namespace Sulvaret.Game;

// From the player's wish to the shot that is played.
public partial class BatsmanController
{
    public void TriggerUserBattingAnim(ShotType shotType, JoyStickDirection direction, ProShotType footwork) =>
        throw new NotImplementedException();

    /// <param name="speedOffset">Seconds the shot starts early (positive) or late; in a replay the recorded speed.</param>
    public void PlayBatsmanAnim(AnimationIndex animation, float speedOffset, bool isOnStrike) =>
        throw new NotImplementedException();

    public void SetBatsmanPlayingDifficulty(bool isBasedOnShot, bool isExactSize) => throw new NotImplementedException();

    public ShotType GetShotType(int shotIndex) => throw new NotImplementedException();
}

using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

// Placing and dressing the two batsmen for a delivery.
public partial class BatsmanController : IAnimationEventReceiver
{
    public void Reset() => throw new NotImplementedException();

    public void SetModelScaleAndPosition() => throw new NotImplementedException();

    public void SetNonStrikerBatsmanPosition() => throw new NotImplementedException();

    public void InitializeBatsmanObjects(int index) => throw new NotImplementedException();

    public void SetBatTexture(bool onlyUserBat) => throw new NotImplementedException();

    public void SetFacemapTexture(int strikeIndex) => throw new NotImplementedException();

    public void setMaterialsForOnStrikeBatsman(bool istransperant, float alpha) => throw new NotImplementedException();

    public void HideBatsmanOnStrike() => OnStrikeBatsmanRig.SetActive(false);

    public void HideBatsmen()
    {
        foreach (var batsman in m_BatsmanObjects)
        {
            batsman.SetActive(false);
        }
    }

    public void setBatsmanForReplay() => throw new NotImplementedException();

    public void PlayReadyForReplay() => throw new NotImplementedException();

    public void SetBatsmanStatsForNets(BatsmanType batsmanType, BatsmanHand batsmanHand) =>
        throw new NotImplementedException();

    public void onCheckFieldButtonClick() => throw new NotImplementedException();

    public void OnAnimationFinished() => throw new NotImplementedException();
}

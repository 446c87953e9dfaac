using Sulvaret.Engine.Timing;

namespace Sulvaret.Game;

// How the computer's batsmen read the match.
public partial class BatsmanController
{
    public int getAIBattingCaseIndex() => throw new NotImplementedException();

    public int getTestBattingCase() => throw new NotImplementedException();

    public int getTestBattingCaseNonStriker() => throw new NotImplementedException();

    public float getBatsmanConfidence(int index, bool isForMeter) => throw new NotImplementedException();

    /// <summary>The computer always bats in this style, whatever the man's own.</summary>
    public BatsmanType GetOnStrikeBattingType() => BatsmanType.Radical;

    public AnimationIndex GetLeaveShotAnimationIndex() => AnimationIndex.kLeave_Radical;

    public float GetBatsmanOnStrikeTechnique() => GetOnStrikeBatsmanStats().battingTiming;

    public float getBatsManSkill(int index)
    {
        var batsman = m_BatsmenStats[index];
        return (batsman.battingTechnique + batsman.battingTiming + batsman.battingAggression) / 300;
    }

    public IEnumerator<Wait> movebatsman(int index, float delay, bool isDoubleStep) => throw new NotImplementedException();
}

namespace Sulvaret.Game;

// What a batsman of the computer can play and how well, and how much help the player gets.
public partial class BatsmanController
{
    private static MatchInfo MatchState => GamePlayController.Instance.m_MatchInfo;

    /// <summary>The level's aids as the score now stands; in the nets those of "MEDIUM".</summary>
    public GameDataReader.GameDifficulty CurrentDifficulty() =>
        DifficultyOf(IsNets ? "MEDIUM" : GameManager.Instance.Level);

    public GameDataReader.GameDifficulty DifficultyOf(string level) =>
        DifficultyData.Instance.GetGameDifficulty(level, IsNets ? 0 : MatchState.getCurrentRunRate(), m_CurrentShotType);

    /// <summary>What the computer may play at a ball that arrives in a cell, as the match stands. Negative numbers are footwork.</summary>
    /// <param name="cell">From 1.</param>
    public IReadOnlyList<int> GetPlayableShots(int cell)
    {
        if (cell < 1 || cell > GridLayout.Striker.Cells)
        {
            return [];
        }
        var tables = GameDataReader.Instance;
        var style = (int)GetOnStrikeBattingType();
        return IsTestMatch && !IsNets
            ? tables.GetBatsmanTestAIPlayableShotIndices(cell - 1, getTestBattingCase(), style)
            : tables.GetAIPlayableShotIndices(cell - 1, IsNets ? World.Random.Range(1, 5) : getAIBattingCaseIndex(), style);
    }

    /// <summary>The computer always bats in this style, whatever the man's own.</summary>
    public BatsmanType GetOnStrikeBattingType() => BatsmanType.Radical;

    public AnimationIndex GetLeaveShotAnimationIndex() => AnimationIndex.kLeave_Radical;

    public float GetBatsmanOnStrikeTechnique() => GetOnStrikeBatsmanStats().battingTiming;

    public float getBatsManSkill(int index) => m_BatsmenStats[index].Skill;

    /// <summary>Against a field packed on one side he would rather move first, while his side is in a hurry.</summary>
    internal bool LooksForFootworkFirst() =>
        !IsTestMatch && !IsNets && MatchState.CurrentInnings.executeCaseIIITillRR9 && IsFieldPacked() && World.Random.Range(0, 100) < 60;

    public IEnumerator<Wait> movebatsman(int index, float delay, bool isDoubleStep)
    {
        yield return Wait.Seconds(delay);
        OnMoveButtonClick(index, isDoubleStep);
    }
}

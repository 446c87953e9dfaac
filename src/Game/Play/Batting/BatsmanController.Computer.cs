namespace Sulvaret.Game;

// The shots and skill of the computer's batsmen, and the assistance the player gets.
public partial class BatsmanController
{
    /// <summary>Only fielders closer than this to the middle of the pitch count towards a packed field.</summary>
    private const float PackedFieldRadius = 40.432f;

    private static MatchInfo MatchState => GamePlayController.Instance.m_MatchInfo;

    internal static BattingTactics Tactics => new(MatchState);

    /// <summary>The difficulty settings for the current level and run rate. The nets always use "MEDIUM".</summary>
    public GameDataReader.GameDifficulty CurrentDifficulty() =>
        DifficultyOf(IsNets ? "MEDIUM" : GameManager.Instance.Level);

    public GameDataReader.GameDifficulty DifficultyOf(string level) =>
        DifficultyData.Instance.GetGameDifficulty(level, IsNets ? 0 : MatchState.getCurrentRunRate(), m_CurrentShotType);

    /// <summary>The shots the computer may play at a ball in this cell, given the match situation. Negative numbers are footwork.</summary>
    /// <param name="cell">One-based.</param>
    public IReadOnlyList<int> GetPlayableShots(int cell)
    {
        if (cell < 1 || cell > GridLayout.Striker.Cells)
        {
            return [];
        }
        var tables = GameDataReader.Instance;
        var style = (int)GetOnStrikeBattingType();
        return IsTestMatch && !IsNets
            ? tables.GetBatsmanTestAIPlayableShotIndices(cell - 1, Tactics.getTestBattingCase(), style)
            : tables.GetAIPlayableShotIndices(cell - 1, IsNets ? World.Random.Range(1, 5) : Tactics.getAIBattingCaseIndex(), style);
    }

    /// <summary>The computer always bats in this style, regardless of the batsman's own.</summary>
    public BatsmanType GetOnStrikeBattingType() => BatsmanType.Radical;

    public AnimationIndex GetLeaveShotAnimationIndex() => AnimationIndex.kLeave_Radical;

    public float GetBatsmanOnStrikeTechnique() => GetOnStrikeBatsmanStats().battingTiming;

    public float getBatsManSkill(int index) => m_BatsmenStats[index].Skill;

    /// <summary>When his side is hitting out against a field packed on one side, the batsman often moves across first.</summary>
    internal bool LooksForFootworkFirst() =>
        !IsTestMatch && !IsNets && MatchState.CurrentInnings.executeCaseIIITillRR9 && IsFieldPacked() && World.Random.Range(0, 100) < 60;

    /// <summary>True if five or more fielders are in close on the same side.</summary>
    private static bool IsFieldPacked()
    {
        var (left, right) = (0, 0);
        foreach (var fielder in GamePlayController.Instance.m_FieldingManager.m_Fielders)
        {
            var position = fielder.Transform.Position;
            if (GroundPlan.FromMiddle(position) <= PackedFieldRadius)
            {
                _ = position.X > 0 ? right++ : left++;
            }
        }
        return right >= 5 || left >= 5;
    }

    public float getBatsmanConfidence(int index) => Tactics.getBatsmanConfidence(m_BatsmenStats[index]);

    public IEnumerator<Wait> movebatsman(int index, float delay, bool isDoubleStep)
    {
        yield return Wait.Seconds(delay);
        OnMoveButtonClick(index, isDoubleStep);
    }
}

namespace Sulvaret.Game;

// How the computer's batsmen read the match.
public partial class BatsmanController
{
    private const int CautiousCase = 1;
    private const int SteadyCase = 2;
    private const int HurriedCase = 3;
    private const int WildCase = 4;
    private const int WicketsToSpare = 5;
    private const int LongestShortMatch = 20;

    /// <summary>Fielders closer than this to the middle of the pitch pack the field.</summary>
    private const float PackedFieldRadius = 40.432f;

    private static MatchInfo MatchState => GamePlayController.Instance.m_MatchInfo;

    /// <summary>The level's aids as the score now stands; in the nets those of "MEDIUM".</summary>
    public GameDataReader.GameDifficulty CurrentDifficulty() =>
        DifficultyOf(IsNets ? "MEDIUM" : GameManager.Instance.matchSettings.difficulty);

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

    /// <summary>How urgent a limited-overs innings is, from 1 (no hurry) to 4 (hit everything).</summary>
    public int getAIBattingCaseIndex()
    {
        var match = GamePlayController.Instance;
        var state = MatchState;
        var innings = state.CurrentInnings;
        mb_IsAIWicketFall = innings.isAIWicketFall;
        mf_StartingProgressForCaseI = innings.startingProgressForCaseI;
        mf_EndingProgressForCaseI = innings.endingProgressForCaseI;
        mb_ExecuteCaseIIITillRR9 = innings.executeCaseIIITillRR9;

        var settings = GameManager.Instance.matchSettings;
        var isFirstInnings = state.currentInningsIndex == 0;
        var overs = RainController.OversOfInnings(state.currentInningsIndex);
        var balls = innings.TeamBallsFaced;
        var ballsLeft = (6 * overs) - balls;
        if (ballsLeft <= 1 || GameManager.Instance.GameMode == Defines.GameMode.SUPER_OVER || match.m_BowlerController.mb_IsFreeHit)
        {
            return WildCase;
        }

        var rate = DifficultyData.Instance.GetAiRunRate(settings.difficulty, settings.overs, state.getCurrentRunRate());
        if (isFirstInnings)
        {
            requiredRunrate = rate;
        }
        // In a chase the rate is already what the rest of the innings has to bring.
        var required = isFirstInnings ? MathF.Round(((rate * overs) - innings.TotalRuns) / ballsLeft * 6, 2) : rate;
        var situation = required switch
        {
            < 3 => CautiousCase,
            // A long chase cannot leave its runs to the end.
            < 8 when isFirstInnings || overs <= LongestShortMatch || required < 6.5f => SteadyCase,
            < 13 => HurriedCase,
            _ => WildCase,
        };
        if (balls < 6 && overs is not (2 or 5))
        {
            situation = GetOnStrikeBatsmanStats().batsmanType is BatsmanType.Defensive or BatsmanType.Balanced ? CautiousCase : SteadyCase;
        }
        // A side with wickets in hand spends them in the last fifth of the innings, unless its chase goes well.
        if ((isFirstInnings || situation >= HurriedCase) && innings.TeamWickets <= WicketsToSpare && ballsLeft <= overs * 6 / 5)
        {
            return WildCase;
        }
        return ballsLeft <= 6 ? Math.Max(situation, HurriedCase) : situation;
    }

    internal bool IsInNoHurry() => getAIBattingCaseIndex() <= SteadyCase;

    /// <summary>How freely the striker plays in a test match: 1 just in, 5 when the side crawls.</summary>
    public int getTestBattingCase()
    {
        var innings = MatchState.CurrentInnings;
        var batsman = GetOnStrikeBatsmanStats();
        if (innings.TeamBallsFaced >= 60 && MatchState.getCurrentRunRate() < 2)
        {
            return 5;
        }
        var isTopOrder = batsman.battingPosition <= 2;
        if (batsman.runScored <= 5 && batsman.ballFaced <= (isTopOrder ? 8 : 15))
        {
            return 1;
        }
        return getBatsmanConfidence(mi_OnStrikeIndex, false) switch
        {
            < 30 => 1,
            < 100 => 2,
            _ => 3,
        };
    }

    public int getTestBattingCaseNonStriker()
    {
        var batsman = GetNonStrikeBatsmanStats();
        if (batsman.runScored <= 5 && batsman.ballFaced < 16)
        {
            return 1;
        }
        return getBatsmanConfidence(1 - mi_OnStrikeIndex, false) switch
        {
            < 30 => 2,
            < 100 => 3,
            _ => 4,
        };
    }

    /// <summary>Grows with every ball faced and every run.</summary>
    public float getBatsmanConfidence(int index, bool isForMeter)
    {
        if (!isForMeter && !IsPlayerBatting && MatchState.CurrentInnings.TeamBallsFaced >= 60 && MatchState.getCurrentRunRate() < 2)
        {
            return 100;
        }
        var batsman = m_BatsmenStats[index];
        return (batsman.ballFaced * Defines.confidencePerBall) + (batsman.runScored * Defines.confidencePerRun);
    }

    /// <summary>The computer always bats in this style, whatever the man's own.</summary>
    public BatsmanType GetOnStrikeBattingType() => BatsmanType.Radical;

    public AnimationIndex GetLeaveShotAnimationIndex() => AnimationIndex.kLeave_Radical;

    public float GetBatsmanOnStrikeTechnique() => GetOnStrikeBatsmanStats().battingTiming;

    public float getBatsManSkill(int index)
    {
        var batsman = m_BatsmenStats[index];
        return (batsman.battingTechnique + batsman.battingTiming + batsman.battingAggression) / 300;
    }

    /// <summary>Against a field packed on one side he would rather move first, while his side is in a hurry.</summary>
    internal bool LooksForFootworkFirst() =>
        !IsTestMatch && !IsNets && MatchState.CurrentInnings.executeCaseIIITillRR9 && IsFieldPacked() && World.Random.Range(0, 100) < 60;

    private static bool IsFieldPacked()
    {
        var (left, right) = (0, 0);
        foreach (var fielder in GamePlayController.Instance.m_FieldingManager.m_Fielders)
        {
            var position = fielder.Transform.Position;
            if (MathUtilities.GetDistanceExcludingYAxis(position, Vector3.Zero) <= PackedFieldRadius)
            {
                _ = position.X > 0 ? right++ : left++;
            }
        }
        return right > 4 || left >= 5;
    }

    public IEnumerator<Wait> movebatsman(int index, float delay, bool isDoubleStep)
    {
        yield return Wait.Seconds(delay);
        OnMoveButtonClick(index, isDoubleStep);
    }
}

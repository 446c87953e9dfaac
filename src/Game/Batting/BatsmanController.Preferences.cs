namespace Sulvaret.Game;

// Which of the shots that reach the ball the computer's batsman prefers, by how the innings goes.
public partial class BatsmanController
{
    // Runs an over. From the first on his side hits out, until it needs less than the second.
    private const float DesperateRate = 12;
    private const float CalmedRate = 9;

    /// <summary>A side this far behind the rate that it aims for hurries, once it is late enough.</summary>
    private const float FarBehind = 3;

    /// <summary>A side no more than this behind the rate that it aims for plays as it likes.</summary>
    private const float NearEnough = 2;

    /// <summary>Share of the innings still to come, in per cent, from which on it is late.</summary>
    private const float LateInInnings = 40;

    private readonly List<AIShotSortingInfo> preferences = [];

    private readonly record struct AIShotSortingInfo(int index, ShotType type, int weightage);

    /// <summary>Chooses among the shots of a limited-overs innings, however often each stands in the list.</summary>
    public int FilterBestAIBatsmanShots(IReadOnlyList<int> shots) => GetShotFromDistributedWeightage(shots, PreferredCase());

    private int PreferredCase()
    {
        var match = GamePlayController.Instance;
        if (Session.GameMode == Defines.GameMode.SUPER_OVER || match.m_BowlerController.mb_IsFreeHit)
        {
            return WildCase;
        }
        var level = Session.matchSettings.difficulty;
        var pace = MatchState.getCurrentRunRate();
        var aim = DifficultyData.Instance.GetAiRunRate(level, Session.matchSettings.overs, pace);
        mb_ExecuteCaseIIITillRR9 = aim >= DesperateRate || (mb_ExecuteCaseIIITillRR9 && aim >= CalmedRate);

        var balls = MatchState.CurrentInnings.TeamBallsFaced;
        if (balls < 6 || (aim >= pace && aim <= pace + NearEnough))
        {
            return SteadyCase;
        }
        if (mb_ExecuteCaseIIITillRR9)
        {
            return IsFieldPacked() && level is not ("EASY" or "VERY EASY") ? WildCase : HurriedCase;
        }
        var left = (1 - (balls / 6f / RainController.OversOfInnings(MatchState.currentInningsIndex))) * 100;
        var isCautious = mb_IsAIWicketFall && left <= mf_StartingProgressForCaseI && left > mf_EndingProgressForCaseI;
        if (aim < pace || isCautious)
        {
            return CautiousCase;
        }
        return aim - FarBehind >= pace && left <= LateInInnings ? HurriedCase : SteadyCase;
    }

    /// <param name="situation">From 1, careful, to 4, wild.</param>
    public int GetShotFromDistributedWeightage(IReadOnlyList<int> shots, int situation)
    {
        var weights = GameDataReader.Instance.GetBatsmanAIShotWeightage((int)GetOnStrikeBattingType());
        preferences.Clear();
        var total = 0;
        foreach (var shot in shots)
        {
            var type = (ShotType)GameDataReader.Instance.GetBatsmanShotData(shot).shotType;
            var choice = new AIShotSortingInfo(shot, type, Math.Max(1, GetAIShotWeight(weights, situation, type)));
            preferences.Add(choice);
            total += choice.weightage;
        }
        var draw = World.Random.Range(0, total);
        foreach (var choice in preferences)
        {
            draw -= choice.weightage;
            if (draw < 0)
            {
                return choice.index;
            }
        }
        return (int)AnimationIndex.kNone;
    }

    private static int GetAIShotWeight(GameDataReader.BatsmanAIShotWeightage weights, int situation, ShotType type) => (situation, type) switch
    {
        (CautiousCase, ShotType.Defensive) => weights.Push_C1,
        (CautiousCase, ShotType.Stroke) => weights.Stroke_C1,
        (CautiousCase, _) => weights.Loft_C1,
        (SteadyCase, ShotType.Defensive) => weights.Push_C2,
        (SteadyCase, ShotType.Stroke) => weights.Stroke_C2,
        (SteadyCase, _) => weights.Loft_C2,
        (HurriedCase, ShotType.Defensive) => weights.Push_C3,
        (HurriedCase, ShotType.Stroke) => weights.Stroke_C3,
        (HurriedCase, _) => weights.Loft_C3,
        (_, ShotType.Defensive) => weights.Push_C4,
        (_, ShotType.Stroke) => weights.Stroke_C4,
        _ => weights.Loft_C4,
    };
}

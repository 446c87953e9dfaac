using static Sulvaret.Game.BattingTactics;

namespace Sulvaret.Game;

// Weights the playable shots for the computer's batsman according to the state of the innings.
public partial class BatsmanController
{
    private readonly List<AIShotSortingInfo> preferences = [];

    private readonly record struct AIShotSortingInfo(int index, ShotType type, int weightage);

    /// <summary>Picks a shot in a limited-overs innings, weighted by the kind of shot.</summary>
    public int FilterBestAIBatsmanShots(IReadOnlyList<int> shots) =>
        GetShotFromDistributedWeightage(shots, Tactics.ChoosePreferredCase(IsFieldPacked()));

    /// <param name="situation">From 1 (cautious) to 4 (wild).</param>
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

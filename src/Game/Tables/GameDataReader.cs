using System.Numerics;

namespace Sulvaret.Game;

/// <summary>Answers questions about the packaged gameplay tables. It knows no rules: what a row means is up to whoever asks.</summary>
public sealed partial class GameDataReader : Manager<GameDataReader>
{
    public const string kGamePlayDataRootPath = "Data/GamePlay/";
    public const string kTournamentDataRootPath = "Data/Tournaments/";

    /// <summary>The shot of an unknown index: the batsman leaves the ball.</summary>
    private const int FallbackShot = (int)BatsmanAnimationData.AnimationIndex.kLeave_Radical;

    private GameTables tables = null!;

    public IReadOnlyList<BatsmanShotData> m_BatsmanShotDatas => tables.m_BatsmanShotDatas;

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanAIGridLayouts_Best => tables.m_BatsmanAIGridLayouts_Best;

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanAIGridLayouts_Good => tables.m_BatsmanAIGridLayouts_Good;

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanAIGridLayouts_Tailenders => tables.m_BatsmanAIGridLayouts_Tailenders;

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Defence => tables.m_BatsmanTestAIGridLayouts_Defence;

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Medium => tables.m_BatsmanTestAIGridLayouts_Medium;

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Loft => tables.m_BatsmanTestAIGridLayouts_Loft;

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Hard => tables.m_BatsmanTestAIGridLayouts_Hard;

    public IReadOnlyList<BatsmanAIShotChecksField> m_BatsmanAiShotsFielderCheck => tables.m_BatsmanAiShotsFielderCheck;

    public IReadOnlyList<BowlerDeliveryConfiguration> m_BowlerDeliveryConfiguration => tables.m_BowlerDeliveryConfiguration;

    public IReadOnlyList<BowlerTypeData> m_BowlerTypeData => tables.m_BowlerTypeData;

    public IReadOnlyList<KeeperAnimationLayout> m_KeeperAnimationLayout => tables.m_KeeperAnimationLayout;

    public IReadOnlyList<FielderAnimationData> m_FielderAnimationData => tables.m_FielderAnimationData;

    public IReadOnlyList<FielderStaticGridAnimLayout> m_FielderStaticGridAnimLayout => tables.m_FielderStaticGridAnimLayout;

    public IReadOnlyList<FielderRunningAnimLayout> m_FielderRunningAnimLayout => tables.m_FielderRunningAnimLayout;

    public IReadOnlyList<TournamentConfig> m_TournamentConfigs => tables.m_TournamentConfigs;

    public IReadOnlyList<CommentaryData> m_CommentaryData => tables.m_CommentaryData;

    public IReadOnlyList<BowlingAIInfo> m_BowlerAIInfo => tables.m_BowlerAIInfo;

    public IReadOnlyList<BowlerFieldingAnimationData> m_BowlerFieldingAnimationData => tables.m_BowlerFieldingAnimationData;

    public IReadOnlyList<BowlerFieldingAnimLayout> m_BowlerFieldingAnimLayout => tables.m_BowlerFieldingAnimLayout;

    public IReadOnlyList<KeeperFieldingAnimLayout> m_KeeperFieldingAnimLayout => tables.m_KeeperFieldingAnimLayout;

    public IReadOnlyList<KeeperFieldingAnimationData> m_KeeperFieldingAnimationData => tables.m_KeeperFieldingAnimationData;

    public IReadOnlyList<FaceMap> m_FaceMap => tables.m_FaceMap;

    public IReadOnlyList<CutSceneData> m_CutSceneData => tables.m_CutSceneData;

    public IReadOnlyList<BatsmanAIShotWeightage> m_BatsmanAIShotWeightage => tables.m_BatsmanAIShotWeightage;

    public IReadOnlyList<GameDifficulty> m_GameDifficulty => tables.m_GameDifficulty;

    public IReadOnlyList<AIRunRate> m_AiRunRate => tables.m_AiRunRate;

    public IReadOnlyList<NoobControls> noobShotdata => tables.noobShotdata;

    public IReadOnlyList<NoobControls> joyStickShotData => tables.joyStickShotData;

    public IReadOnlyDictionary<string, IReadOnlyList<Vector2DType>> m_JerseyTextUVMapping => tables.m_JerseyTextUVMapping;

    public IReadOnlyDictionary<string, IReadOnlyList<Vector2DType>> m_StumpsUVMapping => tables.m_StumpsUVMapping;

    public IReadOnlyDictionary<string, Vector2[]> m_PeopleUVMapping => tables.m_PeopleUVMapping;

    public IReadOnlyList<BatsmanAIShotChecksField> BatsmanAiShotsFielderCheck => m_BatsmanAiShotsFielderCheck;

    public IReadOnlyList<BowlingAIInfo> GetBowlingAIInfo => m_BowlerAIInfo;

    public int getFielderStaticGridLayoutCount => m_FielderStaticGridAnimLayout.Count;

    public IReadOnlyList<FielderRunningAnimLayout> GetFielderRunningAnimLayout => m_FielderRunningAnimLayout;

    public IReadOnlyList<BowlerFieldingAnimLayout> GetBowlerFieldingAnimLayout => m_BowlerFieldingAnimLayout;

    public IReadOnlyList<KeeperFieldingAnimLayout> GetKeeperFieldingAnimLayout => m_KeeperFieldingAnimLayout;

    public int GetCommentaryDataSize => m_CommentaryData.Count;

    public IReadOnlyList<TournamentConfig> getTournamentConfig => m_TournamentConfigs;

    // The reader goes with its scene and is made again in the next, so the base's step, which keeps a service, is left out.
    protected override void OnCreated() => tables = GameTables.Of(World.Resources);

    public BatsmanShotData GetBatsmanShotData(int index) =>
        m_BatsmanShotDatas[index >= 0 && index < m_BatsmanShotDatas.Count ? index : FallbackShot];

    /// <param name="cellIndex">From 0.</param>
    public IReadOnlyList<int> GetAIPlayableShotIndices(int cellIndex, int caseIndex, int batsmanType) => Shots(
        caseIndex switch
        {
            1 => m_BatsmanTestAIGridLayouts_Medium,
            2 => m_BatsmanTestAIGridLayouts_Hard,
            3 => m_BatsmanTestAIGridLayouts_Loft,
            4 => m_BatsmanAIGridLayouts_Best,
            _ => null,
        },
        cellIndex,
        batsmanType);

    public IReadOnlyList<int> GetBatsmanTestAIPlayableShotIndices(int cellIndex, int caseIndex, int batsmanType) => Shots(
        caseIndex switch
        {
            1 => m_BatsmanTestAIGridLayouts_Defence,
            2 => m_BatsmanTestAIGridLayouts_Medium,
            3 => m_BatsmanTestAIGridLayouts_Hard,
            4 => m_BatsmanTestAIGridLayouts_Loft,
            5 => m_BatsmanAIGridLayouts_Best,
            _ => null,
        },
        cellIndex,
        batsmanType);

    /// <param name="batsmanCapability">0 best, 1 good, 2 tail-ender.</param>
    public IReadOnlyList<int> GetBatsmanAIPlayableShotIndices(int cellIndex, int batsmanType, int batsmanCapability) => Shots(
        batsmanCapability switch
        {
            0 => m_BatsmanAIGridLayouts_Best,
            1 => m_BatsmanAIGridLayouts_Good,
            2 => m_BatsmanAIGridLayouts_Tailenders,
            _ => null,
        },
        cellIndex,
        batsmanType);

    public BatsmanAIShotWeightage GetBatsmanAIShotWeightage(int batsmanType) => m_BatsmanAIShotWeightage[batsmanType - 1];

    public NoobControls getNoobShotDataForDirection(int shotDir) => ForDirection(noobShotdata, shotDir);

    public NoobControls getJoyStickShotDataForDirection(int shotDir) => ForDirection(joyStickShotData, shotDir);

    public AIRunRate getAiRunRate(string type) => m_AiRunRate.FirstOrDefault(row => row.Type == type) ?? m_AiRunRate[0];

    public BowlerDeliveryConfiguration GetBowlerDeliveryConfiguration(int index) => m_BowlerDeliveryConfiguration[index];

    public BowlerTypeData GetBowlerTypeData(int bowlerIndex) => m_BowlerTypeData[bowlerIndex - 1];

    /// <param name="cellIndex">From 1, as in every grid of the keeper and the fielders.</param>
    public KeeperAnimationLayout GetKeeperAnimationData(int cellIndex) => m_KeeperAnimationLayout[cellIndex - 1];

    public FielderStaticGridAnimLayout GetFielderStaticGridAnimLayout(int cellIndex) => m_FielderStaticGridAnimLayout[cellIndex - 1];

    public FielderAnimationData GetFielderAnimationData(int animationId) => m_FielderAnimationData[animationId];

    public BowlerFieldingAnimationData GetBowlerFieldingAnimationData(int animationId) => m_BowlerFieldingAnimationData[animationId];

    public KeeperFieldingAnimationData? GetKeeperFieldingAnimationdata(int animId) =>
        m_KeeperFieldingAnimationData.FirstOrDefault(row => row.animId == animId);

    public IReadOnlyList<CommentaryData> GetCommentaryData() => m_CommentaryData;

    public CommentaryData GetCommentaryData(int index) => m_CommentaryData[index - 1];

    public CutSceneData getCusceneDataOf(int cutSceneId) => m_CutSceneData[cutSceneId];

    /// <summary>None for a player without a face of his own.</summary>
    public FaceMap? GetFaceMapInfo(int id)
    {
        if (id >= 1 && id <= m_FaceMap.Count)
        {
            return m_FaceMap[id - 1];
        }
        World.Log.Debug("[GetFaceMap] id: {Id}", id - 1);
        return null;
    }

    public IReadOnlyList<Vector2DType> GetJerseyTextUVMapping(string letter) => m_JerseyTextUVMapping[letter];

    public IReadOnlyList<Vector2DType> GetStumpsUVMapping(string letter) => m_StumpsUVMapping[letter];

    public Vector2[] GetPeopleUVMapping(string letter) => m_PeopleUVMapping[letter];

    public static Vector2[] ConvertToVector2D(IReadOnlyList<Vector2DType> uv) => [.. uv.Select(point => new Vector2(point.x, point.y))];

    private static IReadOnlyList<int> Shots(IReadOnlyList<BatsmanAIGridLayout>? grid, int cellIndex, int batsmanType) => batsmanType switch
    {
        _ when grid is null => [],
        1 => grid[cellIndex].shotsDefensive,
        2 => grid[cellIndex].shotsBalanced,
        3 => grid[cellIndex].shotsRadical,
        4 => grid[cellIndex].shotsBrute,
        _ => [],
    };

    private static NoobControls ForDirection(IReadOnlyList<NoobControls> rows, int direction)
    {
        foreach (var row in rows)
        {
            if (row.Direction == direction)
            {
                return row;
            }
        }
        throw new ArgumentOutOfRangeException(nameof(direction), direction, "The controls have no shots for this direction.");
    }
}

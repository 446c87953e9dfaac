namespace Sulvaret.Game;

/// <summary>Answers questions about the packaged gameplay tables. It knows no rules: what a row means is up to whoever asks.</summary>
public sealed partial class GameDataReader : Manager<GameDataReader>
{
    public const string kGamePlayDataRootPath = "Data/GamePlay/";
    public const string kTournamentDataRootPath = "Data/Tournaments/";

    /// <summary>The shot of an unknown index: the batsman leaves the ball.</summary>
    private const int FallbackShot = (int)BatsmanAnimationData.AnimationIndex.kLeave_Radical;

    public IReadOnlyList<BatsmanShotData> m_BatsmanShotDatas { get; } =
        ReadReplaceable<BatsmanShotData>("shot_values", "Data/GamePlay/BatsmanShotData");

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanAIGridLayouts_Best { get; } =
        ReadReplaceable<BatsmanAIGridLayout>("ai_shot_grids", "Data/GamePlay/BatsmanAIGridLayout_Case4");

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanAIGridLayouts_Good { get; } =
        Read<BatsmanAIGridLayout>("Data/GamePlay/BatsmanAIGridLayout_Good");

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanAIGridLayouts_Tailenders { get; } =
        Read<BatsmanAIGridLayout>("Data/GamePlay/BatsmanAIGridLayout_Tailenders");

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Defence { get; } =
        Read<BatsmanAIGridLayout>("Data/GamePlay/BatsmanAIGridLayout_Defence");

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Medium { get; } =
        Read<BatsmanAIGridLayout>("Data/GamePlay/BatsmanAIGridLayout_Medium");

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Loft { get; } =
        Read<BatsmanAIGridLayout>("Data/GamePlay/BatsmanAIGridLayout_Loft");

    public IReadOnlyList<BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Hard { get; } =
        Read<BatsmanAIGridLayout>("Data/GamePlay/BatsmanAIGridLayout_Hard");

    public IReadOnlyList<BatsmanAIShotChecksField> m_BatsmanAiShotsFielderCheck { get; } =
        Read<BatsmanAIShotChecksField>("Data/GamePlay/AiShot_FieldCheck");

    public IReadOnlyList<BowlerDeliveryConfiguration> m_BowlerDeliveryConfiguration { get; } =
        Read<BowlerDeliveryConfiguration>("Data/GamePlay/BowlerDeliveryConfiguration");

    public IReadOnlyList<BowlerTypeData> m_BowlerTypeData { get; } = Read<BowlerTypeData>("Data/GamePlay/BowlerTypeData");

    public IReadOnlyList<KeeperAnimationLayout> m_KeeperAnimationLayout { get; } = Read<KeeperAnimationLayout>("Data/GamePlay/KeeperAnimationLayout");

    public IReadOnlyList<FielderAnimationData> m_FielderAnimationData { get; } = Read<FielderAnimationData>("Data/GamePlay/FielderAnimationData");

    public IReadOnlyList<FielderStaticGridAnimLayout> m_FielderStaticGridAnimLayout { get; } =
        Read<FielderStaticGridAnimLayout>("Data/GamePlay/FielderStaticGridAnimLayout");

    public IReadOnlyList<FielderRunningAnimLayout> m_FielderRunningAnimLayout { get; } =
        Read<FielderRunningAnimLayout>("Data/GamePlay/FielderRunningAnimLayout");

    public IReadOnlyList<TournamentConfig> m_TournamentConfigs { get; } = Read<TournamentConfig>("Data/Tournaments/Tournaments");

    public IReadOnlyList<CommentaryData> m_CommentaryData { get; } = Read<CommentaryData>("Data/GamePlay/CommentaryData");

    public IReadOnlyList<BowlingAIInfo> m_BowlerAIInfo { get; } = Read<BowlingAIInfo>("Data/GamePlay/BowlingAIInfo");

    public IReadOnlyList<BowlerFieldingAnimationData> m_BowlerFieldingAnimationData { get; } =
        Read<BowlerFieldingAnimationData>("Data/GamePlay/BowlerFieldingAnimationData");

    public IReadOnlyList<BowlerFieldingAnimLayout> m_BowlerFieldingAnimLayout { get; } =
        Read<BowlerFieldingAnimLayout>("Data/GamePlay/BowlerFieldingAnimLayout");

    public IReadOnlyList<KeeperFieldingAnimLayout> m_KeeperFieldingAnimLayout { get; } =
        Read<KeeperFieldingAnimLayout>("Data/GamePlay/KeeperFieldingAnimLayout");

    public IReadOnlyList<KeeperFieldingAnimationData> m_KeeperFieldingAnimationData { get; } =
        Read<KeeperFieldingAnimationData>("Data/GamePlay/KeeperFieldingAnimationData");

    public IReadOnlyList<FaceMap> m_FaceMap { get; } = Read<FaceMap>("Data/FaceMap");

    public IReadOnlyList<CutSceneData> m_CutSceneData { get; } = Read<CutSceneData>("Data/GamePlay/Cutscenes");

    public IReadOnlyList<BatsmanAIShotWeightage> m_BatsmanAIShotWeightage { get; } =
        Read<BatsmanAIShotWeightage>("Data/GamePlay/BatsmanAIShotWeightage");

    public IReadOnlyList<GameDifficulty> m_GameDifficulty { get; } =
        ReadReplaceable<GameDifficulty>("difficulty", "Data/GamePlay/GameDifficulty");

    public IReadOnlyList<AIRunRate> m_AiRunRate { get; } = Read<AIRunRate>("Data/GamePlay/AIRunRate");

    public IReadOnlyList<NoobControls> noobShotdata { get; } = Read<NoobControls>("Data/GamePlay/NOOB_Controls");

    public IReadOnlyList<NoobControls> joyStickShotData { get; } = Read<NoobControls>("Data/GamePlay/JoyStick_Controls");

    public IReadOnlyDictionary<string, IReadOnlyList<Vector2DType>> m_JerseyTextUVMapping { get; } = ReadLetters("Data/JerseyTextUVMapping");

    public IReadOnlyDictionary<string, IReadOnlyList<Vector2DType>> m_StumpsUVMapping { get; } = ReadLetters("Data/StumpsUVMapping");

    public IReadOnlyDictionary<string, Vector2[]> m_PeopleUVMapping { get; } =
        ReadLetters("Data/PeopleUVMaps").ToDictionary(entry => entry.Key, entry => ConvertToVector2D(entry.Value));

    public IReadOnlyList<BatsmanAIShotChecksField> BatsmanAiShotsFielderCheck => m_BatsmanAiShotsFielderCheck;

    public IReadOnlyList<BowlingAIInfo> GetBowlingAIInfo => m_BowlerAIInfo;

    public int getFielderStaticGridLayoutCount => m_FielderStaticGridAnimLayout.Count;

    public IReadOnlyList<FielderRunningAnimLayout> GetFielderRunningAnimLayout => m_FielderRunningAnimLayout;

    public IReadOnlyList<BowlerFieldingAnimLayout> GetBowlerFieldingAnimLayout => m_BowlerFieldingAnimLayout;

    public IReadOnlyList<KeeperFieldingAnimLayout> GetKeeperFieldingAnimLayout => m_KeeperFieldingAnimLayout;

    public int GetCommentaryDataSize => m_CommentaryData.Count;

    public IReadOnlyList<TournamentConfig> getTournamentConfig => m_TournamentConfigs;

    protected override void OnCreated()
    {
        // Goes with its scene.
    }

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

    /// <summary>Read once in the life of the program: all worlds share a table, so nothing in it changes.</summary>
    private static IReadOnlyList<T> Read<T>(string path)
    {
        var resources = World.Current.Resources;
        return resources.Shared(path, () => DataTable.Read<T>(resources, path));
    }

    /// <summary>Rows are found by their places, so a replacement has as many as the packaged table.</summary>
    private static IReadOnlyList<T> ReadReplaceable<T>(string key, string path)
    {
        var packaged = Read<T>(path);
        return FirebaseRemoteConfigHandler.Instance.Rows<T>(key, rows => rows.Count == packaged.Count) ?? packaged;
    }

    private static Dictionary<string, IReadOnlyList<Vector2DType>> ReadLetters(string path) =>
        Read<UVMapping>(path).ToDictionary(entry => entry.letter, entry => entry._uv);
}

using System.Numerics;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>Every packaged gameplay table, read once in the life of the program. All worlds share it, so nothing in it changes.</summary>
public sealed class GameTables(IResourceStore resources)
{
    public IReadOnlyList<GameDataReader.BatsmanShotData> m_BatsmanShotDatas { get; } =
        Read<GameDataReader.BatsmanShotData>(resources, "Data/GamePlay/BatsmanShotData");

    public IReadOnlyList<GameDataReader.BatsmanAIGridLayout> m_BatsmanAIGridLayouts_Best { get; } =
        Read<GameDataReader.BatsmanAIGridLayout>(resources, "Data/GamePlay/BatsmanAIGridLayout_Case4");

    public IReadOnlyList<GameDataReader.BatsmanAIGridLayout> m_BatsmanAIGridLayouts_Good { get; } =
        Read<GameDataReader.BatsmanAIGridLayout>(resources, "Data/GamePlay/BatsmanAIGridLayout_Good");

    public IReadOnlyList<GameDataReader.BatsmanAIGridLayout> m_BatsmanAIGridLayouts_Tailenders { get; } =
        Read<GameDataReader.BatsmanAIGridLayout>(resources, "Data/GamePlay/BatsmanAIGridLayout_Tailenders");

    public IReadOnlyList<GameDataReader.BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Defence { get; } =
        Read<GameDataReader.BatsmanAIGridLayout>(resources, "Data/GamePlay/BatsmanAIGridLayout_Defence");

    public IReadOnlyList<GameDataReader.BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Medium { get; } =
        Read<GameDataReader.BatsmanAIGridLayout>(resources, "Data/GamePlay/BatsmanAIGridLayout_Medium");

    public IReadOnlyList<GameDataReader.BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Loft { get; } =
        Read<GameDataReader.BatsmanAIGridLayout>(resources, "Data/GamePlay/BatsmanAIGridLayout_Loft");

    public IReadOnlyList<GameDataReader.BatsmanAIGridLayout> m_BatsmanTestAIGridLayouts_Hard { get; } =
        Read<GameDataReader.BatsmanAIGridLayout>(resources, "Data/GamePlay/BatsmanAIGridLayout_Hard");

    public IReadOnlyList<GameDataReader.BatsmanAIShotChecksField> m_BatsmanAiShotsFielderCheck { get; } =
        Read<GameDataReader.BatsmanAIShotChecksField>(resources, "Data/GamePlay/AiShot_FieldCheck");

    public IReadOnlyList<GameDataReader.BowlerDeliveryConfiguration> m_BowlerDeliveryConfiguration { get; } =
        Read<GameDataReader.BowlerDeliveryConfiguration>(resources, "Data/GamePlay/BowlerDeliveryConfiguration");

    public IReadOnlyList<GameDataReader.BowlerTypeData> m_BowlerTypeData { get; } =
        Read<GameDataReader.BowlerTypeData>(resources, "Data/GamePlay/BowlerTypeData");

    public IReadOnlyList<GameDataReader.KeeperAnimationLayout> m_KeeperAnimationLayout { get; } =
        Read<GameDataReader.KeeperAnimationLayout>(resources, "Data/GamePlay/KeeperAnimationLayout");

    public IReadOnlyList<GameDataReader.FielderAnimationData> m_FielderAnimationData { get; } =
        Read<GameDataReader.FielderAnimationData>(resources, "Data/GamePlay/FielderAnimationData");

    public IReadOnlyList<GameDataReader.FielderStaticGridAnimLayout> m_FielderStaticGridAnimLayout { get; } =
        Read<GameDataReader.FielderStaticGridAnimLayout>(resources, "Data/GamePlay/FielderStaticGridAnimLayout");

    public IReadOnlyList<GameDataReader.FielderRunningAnimLayout> m_FielderRunningAnimLayout { get; } =
        Read<GameDataReader.FielderRunningAnimLayout>(resources, "Data/GamePlay/FielderRunningAnimLayout");

    public IReadOnlyList<GameDataReader.TournamentConfig> m_TournamentConfigs { get; } =
        Read<GameDataReader.TournamentConfig>(resources, "Data/Tournaments/Tournaments");

    public IReadOnlyList<GameDataReader.CommentaryData> m_CommentaryData { get; } =
        Read<GameDataReader.CommentaryData>(resources, "Data/GamePlay/CommentaryData");

    public IReadOnlyList<GameDataReader.BowlingAIInfo> m_BowlerAIInfo { get; } =
        Read<GameDataReader.BowlingAIInfo>(resources, "Data/GamePlay/BowlingAIInfo");

    public IReadOnlyList<GameDataReader.BowlerFieldingAnimationData> m_BowlerFieldingAnimationData { get; } =
        Read<GameDataReader.BowlerFieldingAnimationData>(resources, "Data/GamePlay/BowlerFieldingAnimationData");

    public IReadOnlyList<GameDataReader.BowlerFieldingAnimLayout> m_BowlerFieldingAnimLayout { get; } =
        Read<GameDataReader.BowlerFieldingAnimLayout>(resources, "Data/GamePlay/BowlerFieldingAnimLayout");

    public IReadOnlyList<GameDataReader.KeeperFieldingAnimLayout> m_KeeperFieldingAnimLayout { get; } =
        Read<GameDataReader.KeeperFieldingAnimLayout>(resources, "Data/GamePlay/KeeperFieldingAnimLayout");

    public IReadOnlyList<GameDataReader.KeeperFieldingAnimationData> m_KeeperFieldingAnimationData { get; } =
        Read<GameDataReader.KeeperFieldingAnimationData>(resources, "Data/GamePlay/KeeperFieldingAnimationData");

    public IReadOnlyList<GameDataReader.FaceMap> m_FaceMap { get; } =
        Read<GameDataReader.FaceMap>(resources, "Data/FaceMap");

    public IReadOnlyList<GameDataReader.CutSceneData> m_CutSceneData { get; } =
        Read<GameDataReader.CutSceneData>(resources, "Data/GamePlay/Cutscenes");

    public IReadOnlyList<GameDataReader.BatsmanAIShotWeightage> m_BatsmanAIShotWeightage { get; } =
        Read<GameDataReader.BatsmanAIShotWeightage>(resources, "Data/GamePlay/BatsmanAIShotWeightage");

    public IReadOnlyList<GameDataReader.GameDifficulty> m_GameDifficulty { get; } =
        Read<GameDataReader.GameDifficulty>(resources, "Data/GamePlay/GameDifficulty");

    public IReadOnlyList<GameDataReader.AIRunRate> m_AiRunRate { get; } =
        Read<GameDataReader.AIRunRate>(resources, "Data/GamePlay/AIRunRate");

    public IReadOnlyList<GameDataReader.NoobControls> noobShotdata { get; } =
        Read<GameDataReader.NoobControls>(resources, "Data/GamePlay/NOOB_Controls");

    public IReadOnlyList<GameDataReader.NoobControls> joyStickShotData { get; } =
        Read<GameDataReader.NoobControls>(resources, "Data/GamePlay/JoyStick_Controls");

    public IReadOnlyDictionary<string, IReadOnlyList<GameDataReader.Vector2DType>> m_JerseyTextUVMapping { get; } =
        ReadLetters(resources, "Data/JerseyTextUVMapping");

    public IReadOnlyDictionary<string, IReadOnlyList<GameDataReader.Vector2DType>> m_StumpsUVMapping { get; } =
        ReadLetters(resources, "Data/StumpsUVMapping");

    public IReadOnlyDictionary<string, Vector2[]> m_PeopleUVMapping { get; } =
        ReadLetters(resources, "Data/PeopleUVMaps").ToDictionary(entry => entry.Key, entry => GameDataReader.ConvertToVector2D(entry.Value));

    public static GameTables Of(IResourceStore resources) => resources.Shared(nameof(GameTables), () => new GameTables(resources));

    private static IReadOnlyList<T> Read<T>(IResourceStore resources, string path) => DataTable.Read<T>(resources, path);

    private static Dictionary<string, IReadOnlyList<GameDataReader.Vector2DType>> ReadLetters(IResourceStore resources, string path) =>
        DataTable.Read<GameDataReader.UVMapping>(resources, path).ToDictionary(entry => entry.letter, entry => entry._uv);
}

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public IReadOnlyList<BowlerDeliveryConfiguration> m_BowlerDeliveryConfiguration { get; } =
        Read<BowlerDeliveryConfiguration>("Data/GamePlay/BowlerDeliveryConfiguration");

    public IReadOnlyList<BowlerTypeData> m_BowlerTypeData { get; } = Read<BowlerTypeData>("Data/GamePlay/BowlerTypeData");

    public IReadOnlyList<BowlingAIInfo> m_BowlerAIInfo { get; } = Read<BowlingAIInfo>("Data/GamePlay/BowlingAIInfo");

    public IReadOnlyList<BowlingAIInfo> GetBowlingAIInfo => m_BowlerAIInfo;

    public BowlerDeliveryConfiguration GetBowlerDeliveryConfiguration(int index) => m_BowlerDeliveryConfiguration[index];

    public BowlerTypeData GetBowlerTypeData(int bowlerIndex) => m_BowlerTypeData[bowlerIndex - 1];
}

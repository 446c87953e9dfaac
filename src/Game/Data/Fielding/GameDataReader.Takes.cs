namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public IReadOnlyList<KeeperAnimationLayout> m_KeeperAnimationLayout { get; } = Read<KeeperAnimationLayout>("Data/GamePlay/KeeperAnimationLayout");

    public IReadOnlyList<FielderAnimationData> m_FielderAnimationData { get; } = Read<FielderAnimationData>("Data/GamePlay/FielderAnimationData");

    public IReadOnlyList<FielderStaticGridAnimLayout> m_FielderStaticGridAnimLayout { get; } =
        Read<FielderStaticGridAnimLayout>("Data/GamePlay/FielderStaticGridAnimLayout");

    public IReadOnlyList<FielderRunningAnimLayout> m_FielderRunningAnimLayout { get; } =
        Read<FielderRunningAnimLayout>("Data/GamePlay/FielderRunningAnimLayout");

    public IReadOnlyList<BowlerFieldingAnimationData> m_BowlerFieldingAnimationData { get; } =
        Read<BowlerFieldingAnimationData>("Data/GamePlay/BowlerFieldingAnimationData");

    public IReadOnlyList<BowlerFieldingAnimLayout> m_BowlerFieldingAnimLayout { get; } =
        Read<BowlerFieldingAnimLayout>("Data/GamePlay/BowlerFieldingAnimLayout");

    public IReadOnlyList<KeeperFieldingAnimLayout> m_KeeperFieldingAnimLayout { get; } =
        Read<KeeperFieldingAnimLayout>("Data/GamePlay/KeeperFieldingAnimLayout");

    public IReadOnlyList<KeeperFieldingAnimationData> m_KeeperFieldingAnimationData { get; } =
        Read<KeeperFieldingAnimationData>("Data/GamePlay/KeeperFieldingAnimationData");

    public int getFielderStaticGridLayoutCount => m_FielderStaticGridAnimLayout.Count;

    public IReadOnlyList<FielderRunningAnimLayout> GetFielderRunningAnimLayout => m_FielderRunningAnimLayout;

    public IReadOnlyList<BowlerFieldingAnimLayout> GetBowlerFieldingAnimLayout => m_BowlerFieldingAnimLayout;

    public IReadOnlyList<KeeperFieldingAnimLayout> GetKeeperFieldingAnimLayout => m_KeeperFieldingAnimLayout;

    /// <param name="cellIndex">One-based, as in all the keeper's and fielders' grids.</param>
    public KeeperAnimationLayout GetKeeperAnimationData(int cellIndex) => m_KeeperAnimationLayout[cellIndex - 1];

    public FielderStaticGridAnimLayout GetFielderStaticGridAnimLayout(int cellIndex) => m_FielderStaticGridAnimLayout[cellIndex - 1];

    public FielderAnimationData GetFielderAnimationData(int animationId) => m_FielderAnimationData[animationId];

    public BowlerFieldingAnimationData GetBowlerFieldingAnimationData(int animationId) => m_BowlerFieldingAnimationData[animationId];

    public KeeperFieldingAnimationData? GetKeeperFieldingAnimationdata(int animId) =>
        m_KeeperFieldingAnimationData.FirstOrDefault(row => row.animId == animId);
}

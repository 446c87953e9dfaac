namespace Sulvaret.Game;

/// <summary>
/// Provides access to the packaged gameplay tables, leaving their interpretation to the caller. Its partial files are in each subject's
/// folder. A table with only one user is declared there as a <see cref="Table{TRow"/>}.
/// </summary>
public sealed partial class GameDataReader : Manager<GameDataReader>
{
    public const string kGamePlayDataRootPath = "Data/GamePlay/";
    public const string kTournamentDataRootPath = "Data/Tournaments/";

    protected override void OnCreated()
    {
        // Destroyed with its scene.
    }

    private static IReadOnlyList<T> Read<T>(string path) => new Table<T>(path).Rows;
}

namespace Sulvaret.Game;

/// <summary>
/// Answers questions about the packaged tables of play. It knows no rules: what a row means is up to whoever asks. Its parts
/// lie with their subjects; a table that only one place reads is a <see cref="Table{TRow}"/> there.
/// </summary>
public sealed partial class GameDataReader : Manager<GameDataReader>
{
    public const string kGamePlayDataRootPath = "Data/GamePlay/";
    public const string kTournamentDataRootPath = "Data/Tournaments/";

    protected override void OnCreated()
    {
        // Goes with its scene.
    }

    private static IReadOnlyList<T> Read<T>(string path) => new Table<T>(path).Rows;
}

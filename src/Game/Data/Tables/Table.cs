namespace Sulvaret.Game;

/// <summary>
/// A packaged table, declared beside whoever reads it. It is read once in the life of the program and shared by all worlds,
/// so nothing in it changes.
/// </summary>
/// <param name="path">Without the extension, below the content folder.</param>
/// <param name="replacement">
/// The key under which rows from outside may take its place. Rows are found by their places, so these have to be as many.
/// </param>
public sealed class Table<TRow>(string path, string? replacement = null)
{
    /// <summary>Look them up once and keep them: this searches the package each time.</summary>
    public IReadOnlyList<TRow> Rows
    {
        get
        {
            var resources = World.Current.Resources;
            var packaged = resources.Shared(path, () => DataTable.Read<TRow>(resources, path));
            return replacement is null
                ? packaged
                : FirebaseRemoteConfigHandler.Instance.Rows<TRow>(replacement, rows => rows.Count == packaged.Count) ?? packaged;
        }
    }
}

namespace Sulvaret.Game;

/// <summary>
/// A packaged table, declared beside whoever reads it. It is read once in the life of the program and shared by all worlds,
/// so nothing in it changes.
/// </summary>
/// <param name="path">Without the extension, below the content folder.</param>
public sealed class Table<TRow>(string path)
{
    /// <summary>Look them up once and keep them: this searches the package each time.</summary>
    public IReadOnlyList<TRow> Rows
    {
        get
        {
            var resources = World.Current.Resources;
            return resources.Shared(path, () => DataTable.Read<TRow>(resources, path));
        }
    }
}

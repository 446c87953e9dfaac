namespace Sulvaret.Game;

/// <summary>
/// A packaged table, declared next to the code that uses it. It is loaded once and shared by all worlds, so it must not be modified.
/// </summary>
/// <param name="path">Relative to the content folder, without the extension.</param>
public sealed class Table<TRow>(string path)
{
    /// <summary>Each access does a lookup, so keep the result.</summary>
    public IReadOnlyList<TRow> Rows
    {
        get
        {
            var resources = World.Current.Resources;
            return resources.Shared(path, () => DataTable.Read<TRow>(resources, path));
        }
    }
}

using System.Reflection;
using System.Text.Json.Nodes;

namespace Sulvaret.Game;

/// <summary>A saved record as it is declared by its type: how many there are, and which versions it has had.</summary>
public abstract class SavedRecord
{
    private static readonly Lazy<SavedRecord[]> Declared = new(FindAll);

    private protected SavedRecord(Type type, RecordScope scope) => (Type, Scope) = (type, scope);

    public Type Type { get; }

    public RecordScope Scope { get; }

    /// <summary>A match without this record cannot go on.</summary>
    public bool IsNeeded { get; init; }

    /// <summary>The file's name ends with the mode's, beside what the kind of match adds.</summary>
    public bool IsNamedAfterMode { get; init; }

    /// <summary>
    /// What changed the record's layout since its first version, oldest first: each step takes the content, as it lies in
    /// the file, from one version to the next.
    /// </summary>
    public IReadOnlyList<Action<JsonObject>> Upgrades { get; init; } = [];

    public int Version => Upgrades.Count + 1;

    /// <summary>All records that the game declares.</summary>
    public static IReadOnlyList<SavedRecord> All => Declared.Value;

    internal static SavedRecord? Of(Type type) => Array.Find(Declared.Value, record => record.Type == type);

    /// <summary>Without reading it.</summary>
    public bool Exists(MatchKind kind) => GamePrefsManager.Instance.Exists(FileOf(kind));

    internal string FileOf(MatchKind kind) => GamePrefsManager.FileOf(
        Scope == RecordScope.Player ? Type.Name : kind.NameOf(Type.Name, IsNamedAfterMode ? kind.Mode.ToString() : ""));

    internal abstract bool CanBeLoaded(MatchKind kind);

    private static SavedRecord[] FindAll() =>
        [.. typeof(SavedRecord).Assembly.GetTypes()
            .Where(static type => !type.ContainsGenericParameters)
            .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly))
            .Where(static field => field.FieldType.IsSubclassOf(typeof(SavedRecord)))
            .Select(static field => (SavedRecord)field.GetValue(null)!)];
}

/// <summary>
/// Declares a saved record, as a public static field of its type. All that is declared for a match goes when the match is
/// forgotten.
/// </summary>
public sealed class SavedRecord<T>(RecordScope scope) : SavedRecord(typeof(T), scope)
    where T : class
{
    /// <summary>Whether the game can go on with what was read. What makes no sense counts as damaged.</summary>
    public Func<T, bool> IsSound { get; init; } = static _ => true;

    private static MatchKind Played => GameManager.Instance.Kind;

    /// <summary>The record of what is played now, or none.</summary>
    public T? Load() => Load(Played);

    public T? Load(MatchKind kind) => GamePrefsManager.Instance.Load<T>(FileOf(kind), kind);

    /// <summary>The record of anybody who plays on this computer, for records that there is one of for a player.</summary>
    public T? LoadOf(int player) =>
        GamePrefsManager.Instance.Load<T>($"{LocalPlayers.FolderOf(player)}/{Type.Name}.dat", Played);

    /// <summary>Call it after every change: the record is written once, when the frame ends.</summary>
    public void Save(T record) => Save(record, Played);

    public void Save(T record, MatchKind kind) => GamePrefsManager.Instance.Save(record, FileOf(kind), kind);

    public void Delete() => Delete(Played);

    public void Delete(MatchKind kind) => GamePrefsManager.Instance.Delete(typeof(T), FileOf(kind), kind);

    internal override bool CanBeLoaded(MatchKind kind) => Load(kind) is not null;
}

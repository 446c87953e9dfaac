using System.Reflection;
using System.Text.Json.Nodes;

namespace Sulvaret.Game;

/// <summary>Describes a type of saved record: its scope and its version history.</summary>
public abstract class SavedRecord
{
    private static readonly Lazy<SavedRecord[]> Declared = new(FindAll);

    private protected SavedRecord(Type type, RecordScope scope) => (Type, Scope) = (type, scope);

    public Type Type { get; }

    public RecordScope Scope { get; }

    /// <summary>True if a match can't be resumed without this record.</summary>
    public bool IsNeeded { get; init; }

    /// <summary>True to append the mode to the file name, in addition to the match kind's suffix.</summary>
    public bool IsNamedAfterMode { get; init; }

    /// <summary>The migrations since the first version, oldest first. Each converts the stored JSON from one version to the next.</summary>
    public IReadOnlyList<Action<JsonObject>> Upgrades { get; init; } = [];

    public int Version => Upgrades.Count + 1;

    /// <summary>All records that the game declares.</summary>
    public static IReadOnlyList<SavedRecord> All => Declared.Value;

    internal static SavedRecord? Of(Type type) => Array.Find(Declared.Value, record => record.Type == type);

    /// <summary>Checks for the file without reading it.</summary>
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

/// <summary>Declares a saved record, as a public static field of the record's type. Records with match scope are deleted with the match.</summary>
public sealed class SavedRecord<T>(RecordScope scope) : SavedRecord(typeof(T), scope)
    where T : class
{
    /// <summary>Validates a loaded record. One that fails is treated as damaged.</summary>
    public Func<T, bool> IsSound { get; init; } = static _ => true;

    private static MatchKind Played => GameManager.Instance.Kind;

    /// <summary>Loads the record for the current kind of match, or returns null.</summary>
    public T? Load() => Load(Played);

    public T? Load(MatchKind kind) => GamePrefsManager.Instance.Load<T>(FileOf(kind), kind);

    /// <summary>Loads any local player's record. Only for records with player scope.</summary>
    public T? LoadOf(int player) =>
        GamePrefsManager.Instance.Load<T>($"{LocalPlayers.FolderOf(player)}/{Type.Name}.dat", Played);

    /// <summary>Call it after every change: the record is written once, when the frame ends.</summary>
    public void Save(T record) => Save(record, Played);

    public void Save(T record, MatchKind kind) => GamePrefsManager.Instance.Save(record, FileOf(kind), kind);

    public void Delete() => Delete(Played);

    public void Delete(MatchKind kind) => GamePrefsManager.Instance.Delete(typeof(T), FileOf(kind), kind);

    internal override bool CanBeLoaded(MatchKind kind) => Load(kind) is not null;
}

using Sulvaret.Engine.Storage;

namespace Sulvaret.Game;

/// <summary>
/// Keeps saved records: one file a record, named after its type, the mode that is played and a name of its own. A record
/// that is missing or cannot be read is none to its owner, who then starts afresh.
/// </summary>
/// <remarks>
/// Owners save whenever something has changed, several times a ball. A record is written once a frame, at its end, when
/// everybody is done with it.
/// </remarks>
public sealed class GamePrefsManager : Manager<GamePrefsManager>, IAfterFrameStep
{
    public const string kRootDirectory = "Quorvel_Prefs";

    private readonly OrderedDictionary<string, Func<byte[]>> unwritten = [];

    public static string GamePrefsPath => kRootDirectory;

    /// <param name="customRmsname">Distinguishes records of one type; may be empty.</param>
    /// <param name="atRoot">Beside the save folder instead of in it.</param>
    /// <param name="AddGameMode">Name the file after the mode that is played, so that each mode keeps its own.</param>
    public void Save<T>(T? data, string customRmsname, bool atRoot, bool AddGameMode)
        where T : class
    {
        if (data is null)
        {
            return;
        }
        unwritten[NameOf<T>(customRmsname, atRoot, AddGameMode)] = () => RecordFile.Write(data);
    }

    /// <summary>The saved record, the one before it if the last is damaged, or none.</summary>
    public T? Load<T>(string customRmsname, bool atRoot, bool AddGameMode)
        where T : class
    {
        var name = NameOf<T>(customRmsname, atRoot, AddGameMode);
        if (unwritten.TryGetValue(name, out var content))
        {
            return RecordFile.Read<T>(content());
        }
        return TryRead<T>(name) ?? TryRead<T>(name + IFileStore.PreviousSuffix);
    }

    public void Delete<T>(string customRmsname, bool atRoot, bool AddGameMode = true)
        where T : class
    {
        var name = NameOf<T>(customRmsname, atRoot, AddGameMode);
        unwritten.Remove(name);
        // The file itself goes last: the one before it would come back in its place.
        World.Storage.Delete(name + IFileStore.PreviousSuffix);
        World.Storage.Delete(name);
    }

    public bool isPrefsFileExists<T>(string customRmsname)
        where T : class => getRmsFileName<T>(customRmsname) is var name && (unwritten.ContainsKey(name) || World.Storage.Exists(name) || World.Storage.Exists(name + IFileStore.PreviousSuffix));

    public static string getRmsFileName<T>(string customRmsname)
        where T : class => NameOf<T>(customRmsname, atRoot: false, addsMode: true);

    void IAfterFrameStep.AfterFrameStep() => WriteAll();

    protected override void OnDestroyed() => WriteAll();

    private void WriteAll()
    {
        while (unwritten.Count > 0)
        {
            var (name, content) = unwritten.GetAt(0);
            unwritten.RemoveAt(0);
            Write(name, content());
        }
    }

    private void Write(string name, byte[] content)
    {
        try
        {
            World.Storage.Write(name, content, keepsPrevious: true);
        }
        catch (StorageFullException failure)
        {
            World.Log.Error(failure, "{Record} could not be saved", name);
            GameManager.Existing?.showToastWithLongLength("UNABLE TO SAVE GAME DATA, PLEASE CHECK YOUR STORAGE MEMORY.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            World.Log.Error(failure, "{Record} could not be saved", name);
        }
    }

    private T? TryRead<T>(string name)
        where T : class
    {
        try
        {
            if (World.Storage.Read(name) is { } file)
            {
                return RecordFile.Read<T>(file);
            }
        }
        catch (InvalidDataException failure)
        {
            World.Log.Error(failure, "{Record} cannot be read and is set aside", name);
            World.Storage.SetAside(name);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            World.Log.Error(failure, "{Record} cannot be read", name);
        }
        return null;
    }

    private static string NameOf<T>(string customName, bool atRoot, bool addsMode)
    {
        var name = typeof(T).Name;
        if (addsMode)
        {
            var session = GameManager.Instance;
            name += session.GameMode switch
            {
                Defines.GameMode.TOURNAMENT => "_" + TournamentFactory.Instance._tournamentType,
                Defines.GameMode.SUPER_OVER => "_SUPER_OVER",
                _ => "",
            };
            if (session.IsTestMatch)
            {
                if (customName.Length == 0)
                {
                    name += "_TEST_MATCH";
                }
                else if (session.GameMode == Defines.GameMode.QUICK_MATCH)
                {
                    customName = "TEST_MATCH";
                }
            }
        }
        if (customName.Length > 0)
        {
            name += "_" + customName;
        }
        return (atRoot ? "" : kRootDirectory + "/") + name + ".dat";
    }
}

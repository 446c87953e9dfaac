namespace Sulvaret.Game;

/// <summary>Keeps saved records: one file a record, named after its type and the mode that is played.</summary>
public sealed partial class GamePrefsManager : Manager<GamePrefsManager>
{
    public void Save<T>(T? data, string customRmsname, bool atRoot, bool AddGameMode)
        where T : class => throw new NotImplementedException();

    /// <summary>The saved record; none when there is no sound one.</summary>
    public T? Load<T>(string customRmsname, bool atRoot, bool AddGameMode)
        where T : class => throw new NotImplementedException();

    public void Delete<T>(string customRmsname, bool atRoot)
        where T : class => throw new NotImplementedException();

    public bool isPrefsFileExists<T>(string customRmsname)
        where T : class => throw new NotImplementedException();
}

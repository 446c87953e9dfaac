namespace Sulvaret.Engine.Resources;

/// <summary>Reads packaged data by path, without the file extension. Safe to share between worlds and threads.</summary>
public interface IResourceStore
{
    /// <summary>The file's text, or null if there is no such file.</summary>
    string? ReadText(string path);

    byte[]? ReadBytes(string path);

    /// <summary>The file name for a path, for use in error messages.</summary>
    string NameOf(string path);

    /// <summary>The paths under a folder, sorted.</summary>
    IReadOnlyList<string> List(string folder);

    /// <summary>
    /// Caches an object built from packaged data, such as a parsed table, and shares it between all worlds.
    /// </summary>
    T Shared<T>(string key, Func<T> make)
        where T : class;
}

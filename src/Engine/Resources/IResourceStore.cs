namespace Sulvaret.Engine.Resources;

/// <summary>Packaged data by path, without the file's extension. Safe to share between worlds and threads.</summary>
public interface IResourceStore
{
    /// <summary>A text's content, or none when the package has no such text.</summary>
    string? ReadText(string path);

    byte[]? ReadBytes(string path);

    /// <summary>The file behind a path, as messages about bad data name it.</summary>
    string NameOf(string path);

    /// <summary>Paths below a folder, in order.</summary>
    IReadOnlyList<string> List(string folder);

    /// <summary>Something made once from packaged data and shared by every world, such as a parsed table.</summary>
    T Shared<T>(string key, Func<T> make)
        where T : class;
}

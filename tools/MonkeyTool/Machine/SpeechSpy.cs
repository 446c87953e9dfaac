using Sulvaret.Engine.Resources;

namespace Sulvaret.MonkeyTool;

/// <summary>The game's content, counting each speech clip that is read. A clip is read only when it is played.</summary>
internal sealed class SpeechSpy(IResourceStore content, Tally tally) : IResourceStore
{
    private const string Folder = "Speech/";

    public string? ReadText(string path) => content.ReadText(path);

    public byte[]? ReadBytes(string path)
    {
        if (path.StartsWith(Folder, StringComparison.Ordinal))
        {
            tally.Count(Sighting.SpeechClip, path[Folder.Length..]);
        }
        return content.ReadBytes(path);
    }

    public string NameOf(string path) => content.NameOf(path);

    public IReadOnlyList<string> List(string folder) => content.List(folder);

    public T Shared<T>(string key, Func<T> make)
        where T : class => content.Shared(key, make);
}

using System.Collections.Concurrent;
using System.Text;

namespace Sulvaret.Engine.Resources;

/// <summary>In-memory resources for small test fixtures, optionally layered over another store.</summary>
internal sealed class MemoryResources(IResourceStore? below = null) : IResourceStore
{
    private readonly Dictionary<string, string> texts = [];
    private readonly ConcurrentDictionary<string, Lazy<object>> shared = new();

    public string this[string path]
    {
        set => texts[path] = value;
    }

    public string? ReadText(string path) => texts.GetValueOrDefault(path) ?? below?.ReadText(path);

    public byte[]? ReadBytes(string path) =>
        texts.TryGetValue(path, out var text) ? Encoding.UTF8.GetBytes(text) : below?.ReadBytes(path);

    public string NameOf(string path) => below?.NameOf(path) ?? path;

    public IReadOnlyList<string> List(string folder) =>
        [.. texts.Keys.Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal)), .. below?.List(folder) ?? []];

    public T Shared<T>(string key, Func<T> make)
        where T : class => (T)shared.GetOrAdd(key, _ => new Lazy<object>(make)).Value;
}

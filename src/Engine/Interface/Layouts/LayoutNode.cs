using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Engine.Interface;

/// <summary>A tag in a layout file, with its source location and attribute parsing.</summary>
internal sealed class LayoutNode
{
    private readonly string file;
    private readonly XElement tag;

    private LayoutNode(string file, XElement tag) => (this.file, this.tag) = (file, tag);

    public string Kind => tag.Name.LocalName;

    public string Source => $"{file}:{((IXmlLineInfo)tag).LineNumber}";

    public IEnumerable<LayoutNode> Children => tag.Elements().Select(child => new LayoutNode(file, child));

    public IEnumerable<(string Name, string Value)> Attributes =>
        tag.Attributes().Select(attribute => (attribute.Name.LocalName, attribute.Value));

    public static LayoutNode Read(IResourceStore resources, string path)
    {
        var file = resources.NameOf(path);
        var text = resources.ReadText(path) ?? throw new LayoutException($"{file}: there is no such file");
        try
        {
            return new LayoutNode(file, XDocument.Parse(text, LoadOptions.SetLineInfo).Root!);
        }
        catch (XmlException fault)
        {
            throw new LayoutException($"{file}:{fault.LineNumber}: {fault.Message}");
        }
    }

    public string? Get(string attribute) => tag.Attribute(attribute)?.Value;

    public string Require(string attribute) => Get(attribute) ?? throw Fault($"<{Kind}> needs \"{attribute}\"");

    public float Number(string value) =>
        float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Fault($"\"{value}\" is not a number");

    public float[] Numbers(string value) =>
        [.. value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Number)];

    public T Choice<T>(string value)
        where T : struct, Enum =>
        Enum.TryParse<T>(value.Replace(' ', ','), ignoreCase: true, out var choice) ? choice : throw Fault($"\"{value}\" is not a valid {typeof(T).Name}");

    public bool Switch(string value) => bool.TryParse(value, out var isOn) ? isOn : throw Fault($"\"{value}\" is neither true nor false");

    public LayoutException Fault(string message) => new($"{Source}: {message}");
}

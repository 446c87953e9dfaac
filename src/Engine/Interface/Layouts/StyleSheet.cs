using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// The resources that layouts share: colours, text styles, button looks, icons, named attribute sets and templates.
/// Read from content/Interface/Styles.xml and the files it includes.
/// </summary>
public sealed class StyleSheet
{
    private readonly Dictionary<string, Color> colors = [];
    private readonly Dictionary<string, TextStyle> texts = [];
    private readonly Dictionary<string, ButtonLook> looks = [];
    private readonly Dictionary<string, VectorImage> icons = [];
    private readonly Dictionary<string, LayoutNode> styles = [];
    private readonly Dictionary<string, LayoutNode> templates = [];

    private readonly Dictionary<(string Kind, string Name), LayoutNode> defined = [];
    private readonly HashSet<string> files = [];
    private readonly IResourceStore resources;

    internal StyleSheet(IResourceStore resources)
    {
        this.resources = resources;
        Read("Styles");
    }

    /// <summary>Reads a file once, however many others include it.</summary>
    private void Read(string file)
    {
        if (!files.Add(file))
        {
            return;
        }
        foreach (var node in LayoutNode.Read(resources, "Interface/" + file).Children)
        {
            if (node.Kind == "include")
            {
                Read(node.Require("file"));
            }
            else
            {
                Define(node, node.Require("name"));
            }
        }
    }

    private void Define(LayoutNode node, string name)
    {
        if (!defined.TryAdd((node.Kind, name), node))
        {
            throw node.Fault($"{defined[(node.Kind, name)].Source} already defines the {node.Kind} \"{name}\"");
        }
        switch (node.Kind)
        {
            case "color":
                colors[name] = ReadColor(node, node.Require("value"));
                break;
            case "lettering":
                texts[name] = ReadLettering(node);
                break;
            case "look":
                looks[name] = ReadLook(node);
                break;
            case "icon":
                icons[name] = ReadIcon(node);
                break;
            case "style":
                styles[name] = node;
                break;
            case "template":
                templates[name] = node;
                break;
            default:
                throw node.Fault($"<{node.Kind}> is not allowed in a style file");
        }
    }

    /// <summary>Looks up a colour by name.</summary>
    public Color Color(string name) => Find(colors, name);

    public TextStyle Text(string name) => Find(texts, name);

    public VectorImage Icon(string name) => Find(icons, name);

    public ButtonLook Look(string name) => Find(looks, name);

    internal Color Color(LayoutNode? node, string name) => Find(colors, name, node);

    internal ButtonLook Look(LayoutNode node, string name) => Find(looks, name, node);

    /// <summary>Parses a style name with an optional size, such as "strong 52".</summary>
    internal TextStyle Text(LayoutNode node, string text)
    {
        var parts = text.Split(' ');
        var style = Find(texts, parts[0], node);
        return parts.Length > 1 ? style with { Size = node.Number(parts[1]) } : style;
    }

    internal VectorImage Icon(LayoutNode? node, string name) => Find(icons, name, node);

    internal LayoutNode Style(LayoutNode node, string name) => Find(styles, name, node);

    internal LayoutNode? Template(string name) => templates.GetValueOrDefault(name);

    /// <summary>Parses "#RRGGBB" or a colour name, with an optional opacity, such as "Board/0.94".</summary>
    internal Color ReadColor(LayoutNode node, string text)
    {
        var parts = text.Split('/');
        if (!colors.TryGetValue(parts[0], out var color) && !Graphics.Color.TryParse(parts[0], out color))
        {
            throw node.Fault($"there is no colour \"{parts[0]}\"");
        }
        return parts.Length > 1 ? color with { A = node.Number(parts[1]) } : color;
    }

    private static T Find<T>(Dictionary<string, T> named, string name, LayoutNode? node = null) =>
        named.TryGetValue(name, out var found)
            ? found
            : throw node?.Fault($"there is no {typeof(T).Name} \"{name}\"") ?? new LayoutException($"There is no {typeof(T).Name} \"{name}\".");

    private TextStyle ReadLettering(LayoutNode node)
    {
        var font = node.Require("font");
        var typeface = resources.Shared("typeface " + font, () => new Typeface(
            font, resources.ReadBytes("Fonts/" + font) ?? throw node.Fault($"there is no font \"{font}\"")));
        return new TextStyle(
            typeface, node.Number(node.Require("size")), node.Number(node.Get("tracking") ?? "0"),
            node.Switch(node.Get("figures") ?? "false"));
    }

    private ButtonLook ReadLook(LayoutNode node)
    {
        Color Read(string attribute, Color otherwise) =>
            node.Get(attribute) is { } text ? ReadColor(node, text) : otherwise;

        var fill = Read("fill", default);
        var ink = Read("ink", Graphics.Color.White);
        return new ButtonLook(
            fill, ink, Read("chosen-fill", fill), Read("chosen-ink", ink), Read("disabled-fill", fill), Read("disabled-ink", ink),
            Read("line", default))
        {
            FocusFill = node.Get("focus-fill") is { } focus ? ReadColor(node, focus) : null,
            FocusInk = Read("focus-ink", ink),
        };
    }

    private VectorImage ReadIcon(LayoutNode node)
    {
        var box = node.Numbers(node.Get("box") ?? "0 0 24 24");
        var layers = new List<VectorLayer>();
        foreach (var part in node.Children)
        {
            var layer = new VectorLayer(part.Require("d"))
            {
                Line = part.Number(part.Get("line") ?? "0"),
                IsHole = part.Kind == "hole",
                Color = part.Get("color") is { } color ? ReadColor(part, color) : null,
            };
            var at = part.Numbers(part.Get("at") ?? "0 0");
            foreach (var turn in TurnsOf(part))
            {
                var place = Matrix3x2.CreateRotation(turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(at[0], at[1]);
                layers.Add(layer with { Place = place });
            }
        }
        return new VectorImage(new Area(box[0], box[1], box[2], box[3]), layers);
    }

    /// <summary>
    /// "turn" draws a part once at that angle; "fan" ("count from to") draws copies spread between two angles.
    /// </summary>
    private static IEnumerable<float> TurnsOf(LayoutNode part)
    {
        if (part.Get("fan") is not { } fan)
        {
            return [part.Number(part.Get("turn") ?? "0")];
        }
        var (count, from, to) = part.Numbers(fan) is [var a, var b, var c] ? ((int)a, b, c) : throw part.Fault("\"fan\" must be \"count from to\"");
        return Enumerable.Range(0, count).Select(i => from + ((to - from) * i / Math.Max(1, count - 1)));
    }
}

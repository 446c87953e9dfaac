using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>Builds scene objects from layout files, and updates them when the files change.</summary>
public sealed class LayoutBuilder
{
    private readonly World world;
    private readonly Func<string, Component?> makeComponent;
    private readonly List<(SceneObject Root, string Path)> built = [];

    /// <param name="makeComponent">
    /// Creates the component that a layout names, or returns null if the name is unknown.
    /// </param>
    public LayoutBuilder(World world, Func<string, Component?> makeComponent) =>
        (this.world, this.makeComponent) = (world, makeComponent);

    private StyleSheet Styles => world.Interface.Styles;

    /// <summary>Builds a file's objects under a parent. Their components start once all the objects exist.</summary>
    /// <param name="isHidden">Leaves the root inactive, so that no component starts until it is activated.</param>
    public SceneObject Build(string path, SceneObject? parent = null, bool isHidden = false)
    {
        built.RemoveAll(static layout => layout.Root.IsDestroyed);
        var node = LayoutNode.Read(world.Resources, path);
        var root = Make(node, parent, isHidden);
        built.Add((root, path));
        return root;
    }

    /// <summary>Instantiates a template, such as a list row.</summary>
    public SceneObject MakeCopy(string template, SceneObject parent)
    {
        var node = Styles.Template(template) ?? throw new LayoutException($"There is no template \"{template}\".");
        return Make(node.Children.Single(), parent);
    }

    /// <summary>Reloads all files and updates the layouts on screen, keeping their objects and state.</summary>
    public void Reload()
    {
        world.Interface.ReadStyles();
        built.RemoveAll(static layout => layout.Root.IsDestroyed);
        foreach (var (root, path) in built)
        {
            Update(root, LayoutNode.Read(world.Resources, path), new Substitutes(null, null), isNew: false);
        }
    }

    private SceneObject Make(LayoutNode node, SceneObject? parent, bool isHidden = false)
    {
        var root = new SceneObject(NameOf(node), parent);
        root.SetActive(false);
        Update(root, node, new Substitutes(null, null), isNew: true);
        foreach (var at in Descendants(root))
        {
            foreach (var component in at.Components)
            {
                ChildFields.Fill(component, at);
            }
        }
        root.SetActive(!isHidden && node.Get("hidden") != "true");
        return root;
    }

    private static IEnumerable<SceneObject> Descendants(SceneObject at) =>
        at.Transform.Children.SelectMany(child => Descendants(child.Object)).Prepend(at);

    private static string NameOf(LayoutNode node) => node.Get("name") ?? node.Kind;

    private void Update(SceneObject target, LayoutNode node, Substitutes substitutes, bool isNew)
    {
        var writer = new ElementWriter(target, Styles, makeComponent, isNew);
        writer.Write(node, substitutes);

        var position = 0;
        foreach (var child in node.Children)
        {
            foreach (var (part, partSubstitutes, name) in Expand(child, substitutes))
            {
                var known = position < target.Transform.Children.Count ? target.Transform.Children[position].Object : null;
                var isAdded = known is null || known.Name != name;
                var next = isAdded ? new SceneObject(name, target) : known!;
                if (isAdded)
                {
                    next.Transform.SetSiblingIndex(position);
                }
                Update(next, part, partSubstitutes, isAdded);
                if (isAdded && (child.Get("hidden") ?? part.Get("hidden")) == "true")
                {
                    next.SetActive(false);
                }
                position++;
            }
        }
    }

    /// <summary>
    /// Expands a tag into a single element, an included file or copies of a template. Files and templates take their
    /// name, placement and "{attributes}" from the tag.
    /// </summary>
    private IEnumerable<(LayoutNode Node, Substitutes Substitutes, string Name)> Expand(LayoutNode node, Substitutes outer)
    {
        if (node.Kind == "include")
        {
            var root = LayoutNode.Read(world.Resources, "Interface/" + node.Require("file"));
            yield return (root, new Substitutes(node, outer), outer.Apply(node.Get("name") ?? NameOf(root)));
            yield break;
        }
        if (node.Kind != "use")
        {
            yield return (node, outer, outer.Apply(NameOf(node)));
            yield break;
        }
        var name = node.Require("template");
        var template = Styles.Template(name) ?? throw node.Fault($"there is no template \"{name}\"");
        var count = (int)node.Number(node.Get("count") ?? "1");
        for (var i = 1; i <= count; i++)
        {
            var ownName = outer.Apply(node.Get("name") ?? name) + (count > 1 ? i.ToString() : "");
            yield return (template.Children.Single(), new Substitutes(node, outer), ownName);
        }
    }
}

using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Builds screens from the layouts in content/Interface, which refer to this assembly's components by class name.</summary>
public static class Layouts
{
    private static readonly WorldLocal<LayoutBuilder> Builder = new();

    private static LayoutBuilder Current => Builder.GetOrCreate(static () => new LayoutBuilder(World.Current, MakeComponent));

    public static SceneObject Build(string file, SceneObject? parent = null) => Current.Build("Interface/" + file, parent);

    /// <summary>Instantiates a template from Styles.xml, such as a list row.</summary>
    public static SceneObject MakeCopy(string template, SceneObject parent) => Current.MakeCopy(template, parent);

    /// <summary>Removes all the rows from a list.</summary>
    public static void Clear(this SceneObject list)
    {
        foreach (var row in list.Transform.Children.ToArray())
        {
            row.Object.Destroy();
        }
    }

    /// <summary>Sets one of a row's texts and, optionally, its colour.</summary>
    public static void Write(this SceneObject row, string part, string words, Color? color = null)
    {
        var text = row.RequireComponent<Text>(part);
        text.Value = words;
        if (color is { } own)
        {
            text.Color = own;
        }
    }

    /// <summary>Makes the world build its screens from the game's layouts.</summary>
    public static void ServeScreens() => World.Current.Interface.Screens.Builder = Current;

    /// <summary>Reloads changed layout files, keeping the screens' contents.</summary>
    public static void Reload() => Current.Reload();

    private static Component? MakeComponent(string name)
    {
        var type = typeof(Layouts).Assembly.GetType("Sulvaret.Game." + name)
            ?? typeof(LayoutBuilder).Assembly.GetType("Sulvaret.Engine.Interface." + name);
        return type is null ? null : Activator.CreateInstance(type) as Component;
    }
}

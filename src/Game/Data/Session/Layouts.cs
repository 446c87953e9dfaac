using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Builds screens from content/Interface. A layout names its components by their classes here.</summary>
public static class Layouts
{
    private static readonly WorldLocal<LayoutBuilder> Builder = new();

    private static LayoutBuilder Current => Builder.GetOrCreate(static () => new LayoutBuilder(World.Current, MakeComponent));

    public static SceneObject Build(string file, SceneObject? parent = null) => Current.Build("Interface/" + file, parent);

    /// <summary>One more copy of a template of Styles.xml, such as a list's row.</summary>
    public static SceneObject MakeCopy(string template, SceneObject parent) => Current.MakeCopy(template, parent);

    /// <summary>Takes a list's rows away, so that it can be filled anew.</summary>
    public static void Clear(this SceneObject list)
    {
        foreach (var row in list.Transform.Children.ToArray())
        {
            row.Object.Destroy();
        }
    }

    /// <summary>Fills in a text of a row; without a colour it keeps its own.</summary>
    public static void Write(this SceneObject row, string part, string words, Color? color = null)
    {
        var text = row.RequireComponent<Text>(part);
        text.Value = words;
        if (color is { } own)
        {
            text.Color = own;
        }
    }

    /// <summary>From now on the world's screens are built from the game's layouts.</summary>
    public static void ServeScreens() => World.Current.Interface.Screens.Builder = Current;

    /// <summary>Shows changed layout files at once; what the screens hold stays.</summary>
    public static void Reload() => Current.Reload();

    private static Component? MakeComponent(string name)
    {
        var type = typeof(Layouts).Assembly.GetType("Sulvaret.Game." + name)
            ?? typeof(LayoutBuilder).Assembly.GetType("Sulvaret.Engine.Interface." + name);
        return type is null ? null : Activator.CreateInstance(type) as Component;
    }
}

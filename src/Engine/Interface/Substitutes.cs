namespace Sulvaret.Engine.Interface;

/// <summary>Puts the attributes of a template's use in the place of "{attribute}" inside the template.</summary>
internal sealed class Substitutes(LayoutNode? use, Substitutes? outer)
{
    /// <summary>The tag that uses the template; what it says of the place holds over the template's own root.</summary>
    public LayoutNode? Use => use;

    /// <summary>Set once the template's root has taken the use's attributes.</summary>
    public bool IsPlaced { get; set; }

    public string Apply(string text)
    {
        for (var open = text.IndexOf('{'); open >= 0 && use is not null; open = text.IndexOf('{'))
        {
            var close = text.IndexOf('}', open);
            var name = text[(open + 1)..close];
            text = text[..open] + (outer?.Apply(use.Get(name) ?? "") ?? use.Get(name)) + text[(close + 1)..];
        }
        return text;
    }
}

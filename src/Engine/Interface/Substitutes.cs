namespace Sulvaret.Engine.Interface;

/// <summary>Replaces "{attribute}" placeholders in a template with the attributes of the tag that uses it.</summary>
internal sealed class Substitutes(LayoutNode? use, Substitutes? outer)
{
    /// <summary>The tag that uses the template. Its placement attributes override those of the template's root.</summary>
    public LayoutNode? Use => use;

    /// <summary>Set once the use tag's attributes have been applied to the template's root.</summary>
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

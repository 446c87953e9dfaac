namespace Sulvaret.Engine.Interface;

/// <summary>A line of text, or several where it may wrap.</summary>
public sealed class Text : Graphic
{
    public string Value { get; set; } = "";
}

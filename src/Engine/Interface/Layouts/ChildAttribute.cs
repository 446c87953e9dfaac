namespace Sulvaret.Engine.Interface;

/// <summary>
/// Fills a field from the layout: with the object at a path below the component's own, or with that object's component
/// of the field's type. A layout that lacks it cannot be loaded.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ChildAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

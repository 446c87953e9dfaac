namespace Sulvaret.Engine.Interface;

/// <summary>
/// Binds a field to the layout object at a path below the component's own object, or to that object's component of the
/// field's type. Loading fails if the layout has no such child.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ChildAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

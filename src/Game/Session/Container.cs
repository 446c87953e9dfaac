namespace Sulvaret.Game;

/// <summary>Packaged media looked up by name.</summary>
public class Container<T>
    where T : class
{
    private readonly string name;
    private readonly Dictionary<string, T>? lookUp;

    public Container(string name, IReadOnlyList<T> objectArray, Func<T, string> nameOf)
    {
        this.name = name;
        if (objectArray.Count > 0)
        {
            lookUp = objectArray.ToDictionary(nameOf);
        }
    }

    public T? GetResource(string objectName)
    {
        if (lookUp is null)
        {
            return null;
        }
        if (!lookUp.TryGetValue(objectName, out var found))
        {
            World.Current.Log.Warning(
                "A Resource of type {Type} with name {Name} is missing in {Container}", typeof(T).FullName, objectName, name);
        }
        return found;
    }
}

/*
 * Resolves the path of each marked field from a root object and stores the object, transform or
 * component it finds there by reflection. The marked fields of a type are looked up once and
 * cached, while the paths are walked again on each Fill. The first path that cannot be resolved
 * throws, leaving the fields after it unset.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>Fills fields marked with <see cref="ChildAttribute"/>.</summary>
public static class ChildFields
{
    private static readonly ConcurrentDictionary<Type, (FieldInfo Field, string Path)[]> Marked = new();

    /// <param name="owner">The object whose fields are filled.</param>
    /// <param name="root">The object that the paths are relative to.</param>
    public static void Fill(object owner, SceneObject root)
    {
        foreach (var (field, path) in Marked.GetOrAdd(owner.GetType(), FindFields))
        {
            field.SetValue(owner, Find(root, path, field.FieldType));
        }
    }

    private static object Find(SceneObject root, string path, Type type)
    {
        var at = root;
        // A path without names, such as "/", selects the root itself.
        foreach (var name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            at = at.FindChild(name) ?? throw new LayoutException($"{WhereIs(at)}: \"{at.Name}\" has no child \"{name}\" (wanted: {path})");
        }
        if (type == typeof(SceneObject))
        {
            return at;
        }
        if (type == typeof(Transform))
        {
            return at.Transform;
        }
        // The first match wins, and a field of a base type accepts a derived component.
        foreach (var component in at.Components)
        {
            if (type.IsInstanceOfType(component))
            {
                return component;
            }
        }
        throw new LayoutException($"{WhereIs(at)}: \"{at.Name}\" has no {type.Name} component");
    }

    /// <summary>
    /// Climbs to the nearest object with a known source, and falls back to the object's path.
    /// </summary>
    private static string WhereIs(SceneObject at)
    {
        for (var holder = at; holder is not null; holder = holder.Parent)
        {
            if (holder.GetComponent<Element>()?.Source is { } source)
            {
                return source;
            }
        }
        return at.Path;
    }

    private static (FieldInfo Field, string Path)[] FindFields(Type type)
    {
        var found = new List<(FieldInfo, string)>();
        // Reflection does not return a base class's private fields from a derived type, so each
        // level is read separately; DeclaredOnly prevents duplicates.
        for (var at = type; at is not null; at = at.BaseType)
        {
            foreach (var field in at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (field.GetCustomAttribute<ChildAttribute>() is { } child)
                {
                    found.Add((field, child.Path));
                }
            }
        }
        return [.. found];
    }
}

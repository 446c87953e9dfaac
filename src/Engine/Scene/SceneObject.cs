using System.Numerics;

namespace Sulvaret.Engine.Scene;

/// <summary>A named object in the scene, with a <see cref="Transform"/>, children and components.</summary>
public sealed class SceneObject
{
    private readonly List<Component> components = [];
    private bool isActiveSelf = true;

    public SceneObject(string name, SceneObject? parent = null)
    {
        World = World.Current;
        Name = name;
        Transform = new Transform(this);
        if (parent is not null)
        {
            Transform.SetParent(parent.Transform, keepWorldPlace: false);
        }
        else
        {
            World.Scenes.AddRoot(this);
        }
        IsActiveInHierarchy = parent?.IsActiveInHierarchy ?? true;
    }

    public World World { get; }

    public string Name { get; set; }

    /// <summary>The bit index used by raycast masks and camera layer masks.</summary>
    public int Layer { get; set; }

    public Transform Transform { get; }

    public bool IsActiveSelf => isActiveSelf;

    public bool IsActiveInHierarchy { get; private set; }

    public bool IsDestroyed { get; private set; }

    public IReadOnlyList<Component> Components => components;

    public SceneObject? Parent => Transform.Parent?.Object;

    public Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public void SetActive(bool active)
    {
        if (isActiveSelf == active || IsDestroyed)
        {
            return;
        }
        isActiveSelf = active;
        RefreshActive();
    }

    internal void RefreshActive()
    {
        var active = isActiveSelf && (Parent?.IsActiveInHierarchy ?? true);
        if (active == IsActiveInHierarchy)
        {
            return;
        }
        IsActiveInHierarchy = active;
        // A component's callback may add or remove components, so iterate by index and re-read the count.
        for (var i = 0; i < components.Count; i++)
        {
            components[i].RefreshRunning();
        }
        for (var i = 0; i < Transform.Children.Count; i++)
        {
            Transform.Children[i].Object.RefreshActive();
        }
    }

    public T AddComponent<T>()
        where T : Component, new() => AddComponent(new T());

    public T AddComponent<T>(T component)
        where T : Component
    {
        components.Add(component);
        component.AttachTo(this);
        component.RefreshRunning();
        return component;
    }

    public void RemoveComponent(Component component)
    {
        component.Destroy();
        components.Remove(component);
    }

    public T? GetComponent<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T match)
            {
                return match;
            }
        }
        return null;
    }

    public T RequireComponent<T>()
        where T : class =>
        GetComponent<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}.");

    /// <summary>A component of the descendant at a path; see <see cref="FindChild"/>.</summary>
    public T RequireComponent<T>(string path)
        where T : class =>
        (FindChild(path) ?? throw new InvalidOperationException($"{Path} has no {path}.")).RequireComponent<T>();

    public T? GetComponentInParents<T>()
        where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.GetComponent<T>() is { } match)
            {
                return match;
            }
        }
        return null;
    }

    /// <summary>This object's and its descendants' components of a type, depth first, inactive ones included.</summary>
    public List<T> GetComponentsBelow<T>()
        where T : class
    {
        var found = new List<T>();
        Collect(this, found);
        return found;

        static void Collect(SceneObject at, List<T> found)
        {
            foreach (var component in at.components)
            {
                if (component is T match)
                {
                    found.Add(match);
                }
            }
            foreach (var child in at.Transform.Children)
            {
                Collect(child.Object, found);
            }
        }
    }

    public T? GetComponentBelow<T>()
        where T : class
    {
        if (GetComponent<T>() is { } own)
        {
            return own;
        }
        foreach (var child in Transform.Children)
        {
            if (child.Object.GetComponentBelow<T>() is { } match)
            {
                return match;
            }
        }
        return null;
    }

    /// <summary>True if this object is <paramref name="other"/> or one of its descendants.</summary>
    public bool IsBelow(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at == other)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Finds a descendant by path, such as "OptionPanel/ButtonsPanel". Includes inactive objects.</summary>
    public SceneObject? FindChild(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at.Transform.Children.Find(child => child.Object.Name == name)?.Object;
            if (at is null)
            {
                return null;
            }
        }
        return at;
    }

    /// <summary>Finds the first descendant with a name, depth first. Includes inactive objects.</summary>
    public SceneObject? FindDescendant(string name)
    {
        foreach (var child in Transform.Children)
        {
            if (child.Object.Name == name)
            {
                return child.Object;
            }
            if (child.Object.FindDescendant(name) is { } deeper)
            {
                return deeper;
            }
        }
        return null;
    }

    /// <summary>Sends a message to any receivers on this object and its ancestors, nearest first.</summary>
    public void TellUpwards<T>(Action<T> message)
        where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            for (var i = 0; i < at.components.Count; i++)
            {
                if (at.components[i] is T receiver)
                {
                    message(receiver);
                }
            }
        }
    }

    /// <summary>Keeps a root object when its scene is replaced.</summary>
    public void KeepAcrossScenes() => World.Scenes.Keep(this);

    public void Destroy()
    {
        if (IsDestroyed)
        {
            return;
        }
        IsDestroyed = true;
        foreach (var component in components.ToArray())
        {
            component.Destroy();
        }
        foreach (var child in Transform.Children.ToArray())
        {
            child.Object.Destroy();
        }
        World.Scenes.Forget(this);
    }

    public string Path => Parent is { } parent ? parent.Path + "/" + Name : Name;

    public override string ToString() => Path;
}

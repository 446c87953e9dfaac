using System.Numerics;

namespace Sulvaret.Engine.Scene;

/// <summary>An object's position, rotation and scale relative to its parent. World values are computed on demand.</summary>
public sealed class Transform(SceneObject owner)
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Vector3 worldPosition;
    private Quaternion worldRotation = Quaternion.Identity;
    private Vector3 worldScale = Vector3.One;
    private bool isStale;
    private int version;

    public SceneObject Object { get; } = owner;

    /// <summary>Changes whenever the world transform is recomputed.</summary>
    internal int Version
    {
        get
        {
            Refresh();
            return version;
        }
    }

    public Transform? Parent { get; private set; }

    public List<Transform> Children { get; } = [];

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkStale();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkStale();
        }
    }

    public Vector3 Position
    {
        get
        {
            Refresh();
            return worldPosition;
        }
        set => LocalPosition = Parent is null ? value : Parent.InversePoint(value);
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return worldRotation;
        }
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>
    /// The product of this scale and all the ancestors'. Exact unless an ancestor is both rotated and scaled
    /// non-uniformly.
    /// </summary>
    public Vector3 Scale
    {
        get
        {
            Refresh();
            return worldScale;
        }
    }

    /// <summary>Degrees about x (pitch, positive looks down), y (heading) and z (roll), each in [0, 360).</summary>
    public Vector3 Angles
    {
        get => Turn.ToAngles(Rotation);
        set => Rotation = Turn.FromAngles(value);
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Point(Vector3 local)
    {
        Refresh();
        return Vector3.Transform(local * worldScale, worldRotation) + worldPosition;
    }

    public Vector3 InversePoint(Vector3 world)
    {
        Refresh();
        return Vector3.Transform(world - worldPosition, Quaternion.Conjugate(worldRotation)) / worldScale;
    }

    public Vector3 Direction(Vector3 local) => Vector3.Transform(local, Rotation);

    public void Place(Vector3 position, Quaternion rotation)
    {
        Rotation = rotation;
        Position = position;
    }

    public void LookAt(Vector3 target) => Rotation = Turn.Looking(target - Position);

    /// <summary>Turns towards a target without looking up or down.</summary>
    public void Face(Vector3 target) => Rotation = Turn.Looking(new Vector3(target.X - Position.X, 0, target.Z - Position.Z));

    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        var (position, rotation) = keepWorldPlace ? (Position, Rotation) : default;
        if (Parent is null)
        {
            Object.World.Scenes.RemoveRoot(Object);
        }
        else
        {
            Parent.Children.Remove(this);
        }
        Parent = parent;
        if (parent is null)
        {
            Object.World.Scenes.AddRoot(Object);
        }
        else
        {
            parent.Children.Add(this);
        }
        MarkStale();
        if (keepWorldPlace)
        {
            Place(position, rotation);
        }
        Object.RefreshActive();
    }

    /// <summary>Moves the object among its siblings; interface siblings are drawn in this order.</summary>
    public void SetSiblingIndex(int index)
    {
        if (Parent is { } parent)
        {
            parent.Children.Remove(this);
            parent.Children.Insert(Math.Clamp(index, 0, parent.Children.Count), this);
        }
    }

    private void MarkStale()
    {
        if (isStale)
        {
            return;
        }
        isStale = true;
        foreach (var child in Children)
        {
            child.MarkStale();
        }
    }

    // Transforms are read far more often than they change.
    private void Refresh()
    {
        if (isStale)
        {
            FindPlace();
        }
    }

    private void FindPlace()
    {
        isStale = false;
        version++;
        if (Parent is null)
        {
            (worldPosition, worldRotation, worldScale) = (localPosition, localRotation, localScale);
            return;
        }
        worldPosition = Parent.Point(localPosition);
        worldRotation = Parent.worldRotation * localRotation;
        worldScale = Parent.worldScale * localScale;
    }
}

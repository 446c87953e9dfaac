using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>A part of the interface that is shown and hidden as a whole while its objects go on working.</summary>
public sealed class Canvas : Component
{
    private int order;

    /// <summary>Among canvases without a canvas above them, higher ones are drawn later and asked first.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            World.Interface.SortCanvases();
        }
    }

    /// <summary>Whether the pointer finds what lies on the canvas.</summary>
    public bool TakesPointer { get; set; } = true;

    protected override void OnCreated()
    {
        if (Object.Parent?.GetComponentInParents<Canvas>() is null)
        {
            World.Interface.Add(this);
        }
    }

    protected override void OnDestroyed() => World.Interface.Remove(this);
}

using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>A part of the interface that can be hidden as a whole while its objects keep running.</summary>
public sealed class Canvas : Component
{
    private int order;

    /// <summary>Among root canvases, those with a higher order are drawn later and get input first.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            World.Interface.SortCanvases();
        }
    }

    /// <summary>True if the canvas's contents respond to the pointer.</summary>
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

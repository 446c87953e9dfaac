using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>A part of the interface that is shown and hidden as a whole while its objects go on working.</summary>
public sealed class Canvas : Component
{
    /// <summary>Among canvases without a canvas above them, higher ones are drawn later and asked first.</summary>
    public int Order { get; set; }

    /// <summary>Whether the pointer finds what lies on the canvas.</summary>
    public bool TakesPointer { get; set; } = true;
}

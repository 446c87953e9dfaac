namespace Sulvaret.Engine.Interface;

/// <summary>An icon or badge as layers of path data. Each size in use is drawn afresh, never scaled from another.</summary>
/// <param name="Box">The part of the layers' plane that fills the area in which the image is drawn.</param>
public sealed record VectorImage(Area Box, IReadOnlyList<VectorLayer> Layers);

namespace Sulvaret.Game;

/// <summary>A scene to look at by itself: for pictures, measurements and working on a look.</summary>
/// <param name="Shows">What there is to see, in a few words.</param>
/// <param name="Open">Builds the scene, with a camera, in the running world.</param>
public sealed record View(string Name, string Shows, Action Open);

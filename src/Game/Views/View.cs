namespace Sulvaret.Game;

/// <summary>A scene that can be opened on its own, for screenshots, benchmarks and visual work.</summary>
/// <param name="Shows">A short description.</param>
/// <param name="Open">Builds the scene, including a camera, in the current world.</param>
public sealed record View(string Name, string Shows, Action Open);

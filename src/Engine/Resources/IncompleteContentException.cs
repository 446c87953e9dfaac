namespace Sulvaret.Engine.Resources;

/// <summary>The content folder, or part of it, is missing.</summary>
public sealed class IncompleteContentException(string message) : Exception(message);

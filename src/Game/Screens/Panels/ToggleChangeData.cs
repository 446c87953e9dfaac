namespace Sulvaret.Game;

/// <summary>A toggle, by the name of its object, and what it was switched to.</summary>
public readonly record struct ToggleChangeData(string toggleId, bool isOn);

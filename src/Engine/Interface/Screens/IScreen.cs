namespace Sulvaret.Engine.Interface;

/// <summary>Implemented by screens that need the argument they were opened with.</summary>
public interface IScreen
{
    /// <summary>Called each time the screen is opened, once it is active, but not when a screen above it closes.</summary>
    void OnOpened(object? argument);
}

namespace Sulvaret.Engine.Interface;

/// <summary>A screen's class, where it wants to know why it was opened.</summary>
public interface IScreen
{
    /// <summary>Each time it is opened, after it has become active; not when it comes back from under another screen.</summary>
    void OnOpened(object? argument);
}

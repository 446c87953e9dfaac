namespace Sulvaret.Game;

public interface IObject
{
    /// <summary>Whether the match coordinator should tick this member now.</summary>
    bool isEnabled { get; }
}

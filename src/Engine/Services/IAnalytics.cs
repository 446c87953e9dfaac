namespace Sulvaret.Engine.Services;

/// <summary>Records how the game is played. Everything before <see cref="EnableCollection"/> is dropped.</summary>
public interface IAnalytics
{
    void EnableCollection();

    void SetUserId(string id);

    void SetUserProperty(string name, string value);

    /// <param name="parameters">Each value is a string or a number.</param>
    void Record(string name, params (string Name, object Value)[] parameters);

    /// <summary>Blocks until everything recorded so far has been stored.</summary>
    void Flush();
}

namespace Sulvaret.Game;

/// <summary>Whoever looks at the replayed ball and decides it.</summary>
public interface IThirdUmpire
{
    /// <summary>The replayed ball has shown whether the man was in.</summary>
    void OnReplayFinish(bool isOut);
}

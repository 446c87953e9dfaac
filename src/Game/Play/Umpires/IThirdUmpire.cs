namespace Sulvaret.Game;

/// <summary>Watches the replay and gives the decision.</summary>
public interface IThirdUmpire
{
    /// <summary>Called once the replay has shown whether the batsman is out.</summary>
    void OnReplayFinish(bool isOut);
}

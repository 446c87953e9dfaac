using Sulvaret.Engine.Scene;

namespace Sulvaret.Game;

/// <summary>The toss: the call, the coin, and who bats first.</summary>
public sealed partial class TossDecisionUI : Component
{
    private static readonly WorldLocal<bool> InProgress = new();

    /// <summary>From the call to the decision; nobody can pause then.</summary>
    public static bool isTossInProgress
    {
        get => InProgress.Value;
        set => InProgress.Value = value;
    }

    public void Show() => throw new NotImplementedException();

    public void Hide() => Object.SetActive(false);

    public void StartGame() => throw new NotImplementedException();
}

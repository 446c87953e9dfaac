using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A graphic with its way out: back to the pause menu, or on with the match when it came between two overs.</summary>
public abstract class StatisticsScreen : Component, IScreen
{
    [Child("Foot/Btn_Back")]
    private readonly Button back = null!;

    protected static MatchInfo Match => MatchInfo.Current!;

    protected static StatsManager Statistics => GameManager.Instance.statsManager;

    void IScreen.OnOpened(object? argument) => Load();

    protected override void OnCreated() => back.Clicked += () => World.Interface.Screens.Close(this);

    /// <summary>Shows the match as it stands.</summary>
    protected abstract void Load();
}

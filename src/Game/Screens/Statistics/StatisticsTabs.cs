using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Switches between the statistics screens. Each tab is named after its screen.</summary>
public sealed class StatisticsTabs : Component
{
    private readonly List<Button> tabs = [];

    private static MatchInfo.InningsData Innings => MatchInfo.Current!.CurrentInnings;

    /// <summary>The tab of the current screen.</summary>
    public Button? Shown => tabs.Find(static tab => tab.IsChosen);

    protected override void OnCreated()
    {
        tabs.AddRange(Object.GetComponentsBelow<Button>());
        foreach (var tab in tabs)
        {
            tab.Clicked += () =>
            {
                if (!tab.IsChosen)
                {
                    World.Interface.Screens.Replace(tab.Name);
                    // Keep the focus on the selected tab, so that the arrow keys continue from there.
                    World.Interface.Focus = World.Interface.Screens.TopObject?.FindDescendant(tab.Name)?.GetComponent<Button>();
                }
            };
        }
    }

    protected override void OnEnabled()
    {
        var shown = World.Interface.Screens.NameOf(this);
        foreach (var tab in tabs)
        {
            tab.IsChosen = tab.Name == shown;
            tab.Interactable = tab.Name switch
            {
                "WagonWheel" => Innings.TotalRuns > 0,
                "BallTracking" => GameManager.Instance.statsManager.HawkEyeDataOver.Any(static ball => ball.ballNumber > 0),
                _ => true,
            };
        }
    }
}

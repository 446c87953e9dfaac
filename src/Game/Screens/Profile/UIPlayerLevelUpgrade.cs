using Sulvaret.Engine.Interface;
using static Sulvaret.Game.PlayerAnalytics;

namespace Sulvaret.Game;

/// <summary>Sells training for tickets. It raises the ratings of every side, the opposition's included, and the page says so.</summary>
public sealed class UIPlayerLevelUpgrade : Component
{
    [Child("Cards")]
    private readonly SceneObject cards = null!;

    protected override void OnCreated()
    {
        Show(PlayerLevelUpgradeType.Batsman, "BATSMEN", "Technique, timing and power.");
        Show(PlayerLevelUpgradeType.Bowler, "BOWLERS", "Accuracy and movement.");
        Show(PlayerLevelUpgradeType.Fielder, "FIELDERS", "Fielding rating.");
    }

    private void Show(PlayerLevelUpgradeType kind, string name, string what)
    {
        var card = Layouts.MakeCopy("TrainingCard", cards);
        card.Name = name;
        card.RequireComponent<TrainingCard>().Show(kind, name, what);
    }
}

using Sulvaret.Engine.Interface;
using static Sulvaret.Game.PlayerAnalytics;

namespace Sulvaret.Game;

/// <summary>Where tickets become better batsmen, bowlers and fielders, whatever side the player leads.</summary>
public sealed class UIPlayerLevelUpgrade : Component
{
    [Child("Cards")]
    private readonly SceneObject cards = null!;

    protected override void OnCreated()
    {
        Show(PlayerLevelUpgradeType.Batsman, "BATSMEN", "Better timing and technique.");
        Show(PlayerLevelUpgradeType.Bowler, "BOWLERS", "More movement and accuracy.");
        Show(PlayerLevelUpgradeType.Fielder, "FIELDERS", "Surer hands and better throws.");
    }

    private void Show(PlayerLevelUpgradeType kind, string name, string what)
    {
        var card = Layouts.MakeCopy("TrainingCard", cards);
        card.Name = name;
        card.RequireComponent<TrainingCard>().Show(kind, name, what);
    }
}

namespace Sulvaret.Game;

/// <summary>A match under way, computer against computer, as a player sees it.</summary>
internal static class MatchViews
{
    public static readonly IReadOnlyList<View> All =
    [
        new("match", "a match by day, from its first ball", () => Open(stadium: 3, isNight: false)),
        new("match-night", "a match under floodlights", () => Open(stadium: 0, isNight: true)),
        new("match-rain", "a match in the over before rain stops it", OpenInRain),
    ];

    private static void OpenInRain()
    {
        Open(stadium: 3, isNight: false);
        World.Current.EngineSequences.Start(Rain());

        static IEnumerator<Wait> Rain()
        {
            yield return Wait.Until(() => GamePlayController.Existing is { isMatchStarted: true });
            GamePlayController.Instance.m_RainController.StartRainEffect(0);
        }
    }

    private static void Open(int stadium, bool isNight) =>
        new QuickMatch("INDIA", "AUSTRALIA") { IsComputerOnly = true, Stadium = stadium, IsNight = isNight }.Start();
}

namespace Sulvaret.Game;

public sealed partial class UIScoreCard
{
    /// <summary>The reason the scorecard was opened.</summary>
    public enum ScoreCardEvent
    {
        kNone = -1,
        kInGameMenu = 0,
        kWicketFallen = 1,
        kOverComplete = 2,
        kInningComplete = 3,
        kRainInterruption = 4,
    }
}

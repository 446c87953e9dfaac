using Sulvaret.Engine.Scene;

namespace Sulvaret.Game;

/// <summary>The full scorecard, whose "Next" leads the match from one phase to the next.</summary>
public sealed partial class UIScoreCard : Component
{
    public void ShowScoreCard(ScoreCardEvent eventId) => throw new NotImplementedException();

    public void Reset() => throw new NotImplementedException();
}

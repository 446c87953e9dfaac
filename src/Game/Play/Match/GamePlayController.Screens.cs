namespace Sulvaret.Game;

/// <summary>The screens that the flow of the match leads to.</summary>
public sealed partial class GamePlayController
{
    internal void ShowLineUp() => World.Interface.Screens.Open("TeamSummary");

    internal void ShowResult() => World.Interface.Screens.Open("MatchResult");
}

namespace Sulvaret.Game;

/// <summary>The screens that the flow of the match leads to.</summary>
public sealed partial class GamePlayController
{
    internal void ShowLineUp() => m_UIInGameHUD.m_InGameScreens.FindChild("TeamSummary")!.SetActive(true);

    internal void ShowResult() => World.Scenes.Find<UIMatchResult>(withInactive: true)!.SetVisibility(true);
}

namespace Sulvaret.Game;

/// <summary>What lies over the picture, for those who know screens.</summary>
public sealed partial class GamePlayController
{
    public UIInGameHUD m_UIInGameHUD = null!;
    public UIScoreBar m_UIScoreBar = null!;
}

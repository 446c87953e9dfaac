namespace Sulvaret.Game;

/// <summary>The tab on which a setting appears.</summary>
public enum SettingTab
{
    Controls,
    Picture,
    Sound,
    Ball,
    Game,
}

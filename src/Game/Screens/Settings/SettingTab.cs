namespace Sulvaret.Game;

/// <summary>What a setting is about.</summary>
public enum SettingTab
{
    Controls,
    Picture,
    Sound,
    Ball,
    Game,
}

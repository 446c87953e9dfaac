using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The screens outside a match, and those shared by the menus and the match.</summary>
public static class MenuScreens
{
    public static ScreenRow[] Rows =>
    [
        new("MainMenu", "MainMenu") { Back = BackRule.Own },
        new("MatchSettings", "MatchSettings") { Back = BackRule.Own },
        new("PlayingEleven", "PlayingEleven") { Back = BackRule.Own, Answers = ["Btn_Next"] },
        new("Tutorial", "Tutorial") { Layer = ScreenLayer.Popup, Back = BackRule.LeadsOn },
        new("SavedMatches", "SavedMatches") { Answers = [] },
        new("Shop", "KitBag") { Answers = [] },
        new("Profile", "Profile") { Answers = [] },
        new("Leaderboard", "Leaderboard") { Answers = [] },
        new("NewPlayer", "NewPlayer") { Layer = ScreenLayer.Popup, Answers = [] },
        new("PlayerTraining", "PlayerTraining") { Answers = [] },
        new("KitBag", "KitBag") { StopsPlay = true, Answers = [] },
        new("Settings", "Settings") { Answers = [] },
        new("AllSettings", "AllSettings") { Answers = [] },
        new("Help", "Help") { Answers = [] },
        new("HelpMatch", "HelpMatch") { Answers = [] },
        new("About", "About") { Answers = [] },
        new("Dialog", "Dialog") { Layer = ScreenLayer.Dialog, Back = BackRule.Own, Answers = [] },
        new("Loading", "Loading") { Layer = ScreenLayer.Loading, Back = BackRule.Refused, Answers = [] },
        new("Nets", "Nets") { Back = BackRule.Own, StopsPlay = true, Answers = [] },
        new("NetsMen", "NetsMen") { Back = BackRule.Own, StopsPlay = true, Answers = [] },
        new("NetsPause", "NetsPause") { Back = BackRule.Own, StopsPlay = true, Answers = [] },
    ];
}

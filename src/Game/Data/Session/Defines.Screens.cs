namespace Sulvaret.Game;

public static partial class Defines
{
    /// <summary>Preference key of the control tutorial.</summary>
    public const string kTutorialPrefsKey = "Tutorial";

    public enum UIScreens
    {
        kNone = -1,
        kTeamSelection,
        kMatchSetting,
        kSquadSelection,
        kSquadLoading,
        kToss,
    }

    public enum UINavigationType
    {
        kNone = -1,
        kBtnNext,
        kBtnBack,
        kBtnBackAndNext,
        kTapToContinue,
    }
}

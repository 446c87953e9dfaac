namespace Sulvaret.Game;

/// <summary>How far the current player has got in each set-up page's first-time overlay.</summary>
public static class TutorialProgress
{
    public const string TUT_TEAM_SELECTION = "Tutorial_TeamSelection";
    public const string TUT_MATCH_SETTINGS = "Tutorial_MatchSettings";
    public const string TUT_SQUAD_SELECTION = "Tutorial_SquadSelection";

    public const int NotStarted = -1;
    public const int Finished = -2;

    private static readonly string[] All = [TUT_TEAM_SELECTION, TUT_MATCH_SETTINGS, TUT_SQUAD_SELECTION];

    public static bool IsFinished(string id) => World.Current.Preferences.GetInt(LocalPlayers.OwnKey(id), NotStarted) == Finished;

    /// <param name="step">The index of the step last shown, <see cref="NotStarted"/> or <see cref="Finished"/>.</param>
    public static void Store(string id, int step) => World.Current.Preferences.SetInt(LocalPlayers.OwnKey(id), step);

    public static void FinishAll() => Array.ForEach(All, static id => Store(id, Finished));

    public static void ResetAll() => Array.ForEach(All, static id => Store(id, NotStarted));
}

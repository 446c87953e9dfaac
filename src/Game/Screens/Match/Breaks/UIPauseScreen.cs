using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The pause menu: go on, look at the scorecard, play the innings again, or leave with the match saved.</summary>
public sealed class UIPauseScreen : Component
{
    [Child("Body/ButtonLayout")]
    private readonly DoorList rows = null!;

    [Child("Body/Summary")]
    private readonly PauseSummary summary = null!;

    private static GameManager Session => GameManager.Instance;

    private static GamePlayController Match => GamePlayController.Instance;

    protected override void OnCreated() => rows.Show(
        "MenuRow",
        new Door("RESUME", () => World.Interface.Screens.Close(this)),
        Door.To("SCORECARD", "ScoreCard", UIScoreCard.ScoreCardEvent.kInGameMenu),
        Door.To("STATISTICS", "Manhattan"),
        Door.To("SKIP AHEAD", "SkipAhead"),
        Door.To("KIT BAG", "KitBag"),
        Door.To("SETTINGS", "Settings"),
        Door.To("HELP", "Help"),
        new Door("DECLARE", AskToDeclare) { IsThere = Session.IsTestMatch },
        new Door("RESTART INNINGS", () => Ask("RESTART INNINGS", "DO YOU WANT TO START THIS INNINGS AGAIN?", Restart))
        {
            IsThere = !Session.IsTestMatch && Session.GameMode != Defines.GameMode.SUPER_OVER,
        },
        new Door("LEAVE MATCH", () => Ask("LEAVE MATCH", "THE MATCH IS SAVED AND CAN BE RESUMED.", Leave)));

    protected override void OnEnabled()
    {
        ToastUIHandler.Instance.Hide();
        if (Match.m_MatchInfo is { } info)
        {
            summary.ShowNext(info);
            if (rows.Object.FindChild("DECLARE") is { } declare)
            {
                declare.RequireComponent<Button>().Interactable = info.CanPlayerDeclare && Match.IsBeforeBall;
            }
        }
    }

    private static void Ask(string title, string question, Action onYes) => DialogManager.Instance.ShowDialog(
        title, question, answer => Follow(answer, onYes), hasCloseButton: true, hideOnOptionSelected: true, "YES", "NO");

    private static void Follow(string answer, Action onYes)
    {
        if (answer == "YES")
        {
            onYes();
        }
    }

    private void AskToDeclare()
    {
        var innings = Match.m_MatchInfo.CurrentInnings;
        Ask("DECLARE", $"CLOSE THE INNINGS AT {innings.Score}?", Declare);
    }

    private void Declare()
    {
        CommentaryManager.Instance.StopSound();
        World.Interface.Screens.CloseAll();
        Match.Declare();
    }

    private void Restart()
    {
        World.Sequences.Start(Match.RestartMatch(null));
        World.Interface.Screens.CloseAll();
        CommentaryManager.Instance.StopSound();
    }

    private void Leave()
    {
        if (!Session.IsNets)
        {
            Match.m_BatsmanController.SaveStatsToInGameDataPrefs();
        }
        CommentaryManager.Instance.StopSound();
        SoundManager.Instance.StopAllSound();
        ReplayManager.DestroyInstance();
        Session.LeaveMatch();
    }
}

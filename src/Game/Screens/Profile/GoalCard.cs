using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A running goal: what it asks for, how long it runs, and its tickets once it is achieved.</summary>
public sealed class GoalCard : Component, IFrameStep
{
    [Child("Kind")]
    private readonly Text caption = null!;

    [Child("Title")]
    private readonly Text title = null!;

    [Child("Description")]
    private readonly Text description = null!;

    [Child("Time")]
    private readonly Text time = null!;

    [Child("Done")]
    private readonly SceneObject done = null!;

    [Child("Collect")]
    private readonly Button collect = null!;

    [Child("Skip")]
    private readonly Button skip = null!;

    private GoalTypes kind;
    private (int Goal, bool IsAchieved, bool IsCollected, int Minutes) shown = (-1, false, false, -1);

    private static GameGoals Goals => GameGoals.Instance;

    public void Show(GoalTypes goal)
    {
        kind = goal;
        FrameStep();
    }

    public void FrameStep()
    {
        Goals.ReplaceExpired();
        var state = Goals.StateOf(kind);
        var left = Goals.TimeLeft(kind);
        var now = (state.Goal, state.IsAchieved, state.IsCollected, state.IsHeld ? -2 : (int)left.TotalMinutes);
        if (now == shown)
        {
            return;
        }
        shown = now;
        var tickets = Goals.RewardOf(kind);
        caption.Value = (kind == GoalTypes.MilestoneGoal ? "MILESTONE" : Goals.IsOfCup(kind) ? "CUP" : "MATCH GOAL") + ": " + Counted.Of(tickets, "TICKET");
        var goal = Goals.GetGoalData(kind);
        (title.Value, description.Value) = (goal.Title, goal.Description);
        var clock = left.Days > 0 ? $"{left.Days} {(left.Days > 1 ? "DAYS" : "DAY")}, {left.Hours} H" : $"{left.Hours} H {left.Minutes} MIN";
        time.Value = state.IsCollected ? "NEXT GOAL IN " + clock : state.IsAchieved ? "ACHIEVED" : state.IsHeld ? "ENDS WITH THE CUP" : "ENDS IN " + clock;
        done.SetActive(state.IsAchieved);
        collect.Object.SetActive(state is { IsAchieved: true, IsCollected: false });
        skip.Object.SetActive(!collect.Object.IsActiveSelf);
        skip.Object.RequireComponent<Text>("Label").Write(Markup.Read($"{(state.IsCollected ? "NEXT GOAL NOW" : "ANOTHER GOAL")}  {GameGoals.PriceOfSkip} [icon:coin]"));
    }

    protected override void OnCreated()
    {
        collect.Clicked += () => Goals.OnGoalRewardCollect(kind);
        skip.Clicked += AskToSkip;
    }

    private void AskToSkip()
    {
        if (EconomyHandler.Instance.Coins < GameGoals.PriceOfSkip)
        {
            GameManager.Instance.showToastOnUiThread($"IT COSTS {GameGoals.PriceOfSkip} COINS");
            return;
        }
        DialogManager.Instance.ShowDialog(
            Goals.StateOf(kind).IsCollected ? "NEXT GOAL" : "ANOTHER GOAL",
            $"PAY {GameGoals.PriceOfSkip} COINS FOR IT? YOU HAVE {EconomyHandler.Instance.Coins}.",
            answer => Skip(answer == "YES"), hasCloseButton: true, hideOnOptionSelected: true, "YES", "NO");
    }

    private void Skip(bool isSure)
    {
        if (isSure)
        {
            Goals.SkipOrUnlockGoal(kind);
        }
    }
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Asks whether to enforce the follow-on, when the player's first-innings lead is big enough.</summary>
public sealed class FollowOnQuestion : Component, IScreen
{
    [Child("Content/Lead")]
    private readonly Text lead = null!;

    [Child("Content/Answers/Btn_Bat")]
    private readonly Button bat = null!;

    [Child("Content/Answers/Btn_Enforce")]
    private readonly Button enforce = null!;

    protected override void OnCreated()
    {
        bat.Clicked += () => Decide(Ending.FollowOnWaived);
        enforce.Clicked += () => Decide(Ending.FollowOnEnforced);
    }

    void IScreen.OnOpened(object? argument)
    {
        var match = GamePlayController.Instance.m_MatchInfo;
        var behind = GameManager.Instance.GetTeamInfo(match.CurrentInnings.teamId_Batting)!.m_DisplayName;
        lead.Value = $"{behind} ARE {match.inningsData[0].TotalRuns - match.inningsData[1].TotalRuns} RUNS BEHIND. ENFORCE THE FOLLOW-ON?";
    }

    private void Decide(Ending decision)
    {
        World.Interface.Screens.Close(this);
        GamePlayController.Instance.Flow.Report(decision);
    }
}

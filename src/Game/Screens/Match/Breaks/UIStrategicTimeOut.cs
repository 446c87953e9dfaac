using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A strategic time-out. Shows the state of the match until the player continues or the countdown ends.</summary>
public sealed class UIStrategicTimeOut : Component, IScreen, IFrameStep
{
    // Real seconds.
    private const float Length = 20;

    [Child("Lead")]
    private readonly Text lead = null!;

    [Child("Standing")]
    private readonly PlateSentence standing = null!;

    [Child("Cards/Innings")]
    private readonly SideCard innings = null!;

    [Child("Cards/Overs/Chart")]
    private readonly ManhattanChart overs = null!;

    [Child("Clock/Left")]
    private readonly Ring clock = null!;

    [Child("Clock/Seconds")]
    private readonly Text seconds = null!;

    [Child("Btn_Next")]
    private readonly Button next = null!;

    private double opened;
    private int shown;

    void IScreen.OnOpened(object? argument)
    {
        opened = World.Clock.RealTime;
        var match = GamePlayController.Instance.m_MatchInfo;
        var sheet = new InningsSheet(match, match.currentInningsIndex);
        (lead.Value, standing.Value) = match.Standing(sheet.BattingTeam.m_DisplayName);
        innings.Show(sheet, Badge.ColorInMatch(sheet.BattingTeam), isPlayed: true);
        overs.Show(match);
    }

    void IFrameStep.FrameStep()
    {
        var left = Length - (float)(World.Clock.RealTime - opened);
        clock.Share = left / Length;
        if (shown != (int)MathF.Ceiling(left))
        {
            shown = (int)MathF.Ceiling(left);
            seconds.Value = shown.ToString();
        }
        if (left <= 0)
        {
            GoOn();
        }
    }

    protected override void OnCreated() => next.Clicked += GoOn;

    private void GoOn()
    {
        World.Interface.Screens.Close(this);
        GamePlayController.Instance.Flow.Report(Ending.TimeOutOver);
    }
}

/*
 * Paints the match score on a texture, which other code can show through Face. While the component
 * is enabled, Refresh runs every half second: Read takes a snapshot of the match, and Show paints
 * it if it differs from the last one. Polling this way means that the scoring code need not know
 * about the screen.
 */
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The ground's big screen. It shows the current score and is repainted only when that changes.</summary>
public sealed class StadiumScoreboard : Component
{
    private const float SecondsBetweenLooks = 0.5f;
    private const int Width = 1024;
    private const int Height = 470;

    private static readonly Rgba Night = Rgba.Hex(0x0a1022);
    private static readonly Rgba Blue = Rgba.Hex(0x1846a8);
    private static readonly Rgba Yellow = Rgba.Hex(0xffe070);
    private static readonly Rgba Pale = Rgba.Hex(0x9fd0ff);

    private readonly string caption;
    private readonly Typeface lettering;
    private LatePicture picture = null!;
    /// <summary>
    /// Null until the first painting. That differs from a default Score, which means that no match
    /// is on, so the welcome screen is painted too.
    /// </summary>
    private Score? shown;

    internal StadiumScoreboard(string caption, Typeface lettering) => (this.caption, this.lettering) = (caption, lettering);

    public Texture Face { get; } = new("scoreboard", Width, Height);

    protected override void OnCreated() => picture = new LatePicture(World, Face);

    protected override void OnEnabled() => CallLater(Refresh, 0, SecondsBetweenLooks);

    protected override void OnDisabled() => CancelCalls(Refresh);

    private void Refresh()
    {
        var now = Read();
        // Records compare by value, so a change in one field, such as the balls faced, is enough
        // to repaint.
        if (now != shown)
        {
            Show(now);
        }
    }

    private void Show(Score score)
    {
        picture.Paint(canvas => Paint(canvas, score));
        // True for the first painting only, so this test must come before shown is set.
        if (shown is null)
        {
            picture.Finish();
        }
        shown = score;
    }

    private Score Read()
    {
        // A negative team id counts as no match, just like missing match info.
        if (MatchInfo.Current is not { } info || info.CurrentInnings.teamId_Batting < 0)
        {
            return default;
        }
        var innings = info.CurrentInnings;
        // Only the second innings of a match other than a Test has a target, one more than the
        // score to beat: 150 gives 151. Zero hides it.
        var target = info.currentInningsIndex == 1 && !GameManager.Instance.IsTestMatch ? info.ScoreToBeat + 1 : 0;
        var (first, second) = (info.currentPlayingBatsmenStats[0], info.currentPlayingBatsmenStats[1]);
        return new Score(
            GameManager.Instance.GetTeamInfo(innings.teamId_Batting)?.m_DisplayName ?? "", innings.TotalRuns, innings.TeamWickets, innings.TeamBallsFaced, target,
            (first.name, first.runScored), (second.name, second.runScored));
    }

    private void Paint(ICanvas canvas, Score score)
    {
        canvas.Clear(Night);
        canvas.Rectangle(new Area(0, 0, Width, 78), Blue);
        canvas.Text(caption, lettering, 62, new(30, 61), Rgba.White, anchor: 0);
        // A default Score has null names, on which Line would fail, so this branch must return
        // early.
        if (score.Team is not { } team)
        {
            canvas.Text("WELCOME", lettering, 190, new(Width / 2, 330), Yellow);
            return;
        }
        // Up to nine letters keep their full width. Twelve are squeezed to 9 / 12 = 0.75.
        canvas.Text(team.ToUpperInvariant(), lettering, 128, new(30, 208), Rgba.White, anchor: 0, stretch: MathF.Min(1, 9f / Math.Max(1, team.Length)));
        canvas.Text($"{score.Runs}-{score.Wickets}", lettering, 170, new(Width - 30, 222), Yellow, anchor: 1);
        canvas.Text($"OVERS {InningsSheet.OversOf(score.Balls)}", lettering, 76, new(30, 318), Pale, anchor: 0);
        canvas.Text(score.Target > 0 ? $"TARGET {score.Target}" : "", lettering, 76, new(Width - 30, 318), Pale, anchor: 1);
        canvas.Rectangle(new Area(0, 352, Width, Height - 352), Rgba.Hex(0x141e3a));
        var batsmen = $"{Line(score.First)}    {Line(score.Second)}";
        // The four spaces in between keep the length above zero. A line of 35 characters is
        // squeezed to 28 / 35 = 0.8.
        canvas.Text(batsmen, lettering, 78, new(30, 436), Rgba.White, anchor: 0, stretch: MathF.Min(1, 28f / batsmen.Length));
    }

    private static string Line((string Name, int Runs) batsman) => batsman.Name.Length == 0 ? "" : $"{batsman.Name.ToUpperInvariant()} {batsman.Runs}";

    private readonly record struct Score(
        string? Team, int Runs, int Wickets, int Balls, int Target, (string Name, int Runs) First, (string Name, int Runs) Second);
}

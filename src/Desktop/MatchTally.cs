using System.Text.Json;
using Sulvaret.Game;
using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Desktop;

/// <summary>Statistics over many matches, used to judge the game's balance.</summary>
internal sealed class MatchTally
{
    private static readonly JsonSerializerOptions Plain = new() { WriteIndented = true };

    private const int Phases = 4;

    /// <summary>
    /// Metres from middle stump. A ball further down the leg side misses everything and is there to be hit.
    /// </summary>
    private const float DownLeg = 0.4f;

    private readonly Lock gate = new();
    private readonly Dictionary<string, int> dismissals = [];
    private readonly Dictionary<string, int> wins = [];
    private readonly Dictionary<string, (int Innings, int Runs, int Wickets)> sides = [];
    private readonly List<int> scores = [];
    private readonly int[] phaseRuns = new int[Phases];
    private readonly int[] phaseBalls = new int[Phases];
    private int matches;
    private int innings;
    private int runs;
    private int wickets;
    private int legalBalls;
    private int balls;
    private int dots;
    private int fours;
    private int sixes;
    private int extras;
    private int wides;
    private int noBalls;
    private int byes;
    private int legByes;
    private int appeals;
    private int reviews;
    private int reviewsWon;
    private int downLeg;
    private int downLegUnplayed;
    private int watchdogResets;
    private int stalls;
    private double minutesOfPlay;

    /// <summary>The total for all matches.</summary>
    public TimeSpan ProcessorTime { get; set; }

    /// <param name="overs">Overs per innings. A phase is a quarter of an innings.</param>
    public void Add(SelfPlay match, IReadOnlyList<ScoredBall> record, int overs)
    {
        lock (gate)
        {
            matches++;
            minutesOfPlay += match.Minutes;
            watchdogResets += match.WatchdogResets;
            stalls += match.IsOver ? 0 : 1;
            innings += match.Match.currentInningsIndex + 1;
            if (match.IsOver && WinnerOf(match.Match) is { } winner)
            {
                wins[winner] = wins.GetValueOrDefault(winner) + 1;
            }
            foreach (var played in match.Match.inningsData.Take(match.Match.currentInningsIndex + 1))
            {
                scores.Add(played.TotalRuns);
                var side = GameManager.Instance.GetTeamInfo(played.teamId_Batting)!.m_DisplayName;
                var so = sides.GetValueOrDefault(side);
                sides[side] = (so.Innings + 1, so.Runs + played.TotalRuns, so.Wickets + played.TeamWickets);
            }
            foreach (var ball in record)
            {
                Add(ball, Math.Min(Phases - 1, ball.Ball * Phases / (overs * 6)));
            }
        }
    }

    private void Add(ScoredBall ball, int phase)
    {
        var total = ball.Runs + ball.Extras;
        balls++;
        runs += total;
        extras += ball.Extras;
        phaseRuns[phase] += total;
        dots += total == 0 ? 1 : 0;
        fours += ball.Runs is 4 or 5 ? 1 : 0;
        sixes += ball.Runs >= 6 ? 1 : 0;
        wides += ball.IsWide ? 1 : 0;
        noBalls += ball.IsNoBall ? 1 : 0;
        byes += ball is { IsBye: true, HitsBat: false } ? ball.Extras : 0;
        legByes += ball is { IsLegBye: true, HitsBat: false } ? ball.Extras : 0;
        appeals += ball.IsAppeal ? 1 : 0;
        reviews += ball.IsReviewed ? 1 : 0;
        reviewsWon += ball.IsReviewWon ? 1 : 0;
        if (ball.AtStriker.X >= DownLeg)
        {
            downLeg++;
            downLegUnplayed += ball.Shot is BatsmanAnimationData.AnimationIndex.kLeave_Radical or BatsmanAnimationData.AnimationIndex.kDuck ? 1 : 0;
        }
        if (!ball.IsExtraBall)
        {
            legalBalls++;
            phaseBalls[phase]++;
        }
        if (ball.IsWicket)
        {
            wickets++;
            var kind = KindOf(ball.Dismissal);
            dismissals[kind] = dismissals.GetValueOrDefault(kind) + 1;
        }
    }

    private static string KindOf(BattingStatus dismissal) => dismissal switch
    {
        BattingStatus.kCatchOut or BattingStatus.kOutEdge or BattingStatus.kCaughtAndBowled or BattingStatus.kOutAfterEdgeDRS => "caught",
        BattingStatus.kBowled => "bowled",
        BattingStatus.kLBW or BattingStatus.kOutAfterLBWDRS => "lbw",
        BattingStatus.kRunOut or BattingStatus.kRunOutByKeeper => "run out",
        BattingStatus.kStumped => "stumped",
        _ => dismissal.ToString(),
    };

    public static string? WinnerOf(MatchInfo match) => GameManager.Instance.GetTeamInfo(match.getWinner())?.m_DisplayName;

    public bool IsSound => stalls == 0;

    public string ToJson() => JsonSerializer.Serialize(
        new
        {
            matches,
            runs_per_innings = Per(runs, innings),
            wickets_per_innings = Per(wickets, innings),
            dots = Per(dots, balls),
            fours_per_innings = Per(fours, innings),
            sixes_per_innings = Per(sixes, innings),
            caught = Share("caught"),
            bowled = Share("bowled"),
            lbw = Share("lbw"),
            run_out = Share("run out"),
            stumped = Share("stumped"),
            extras_per_innings = Per(extras, innings),
            minutes_of_play_per_match = Per(minutesOfPlay, matches),
            byes_per_innings = Per(byes, innings),
            leg_byes_per_innings = Per(legByes, innings),
            wides = Per(wides, balls),
            noballs = Per(noBalls, balls),
            reviewable_appeals = Per(appeals, matches),
            reviews = Per(reviews, matches),
            reviews_won = Per(reviewsWon, reviews),
            watchdog_resets = watchdogResets,
            stalls,
            seconds_per_match_per_core = Per(ProcessorTime.TotalSeconds, matches),
        },
        Plain);

    public string ToText(double minutes)
    {
        var kinds = string.Join(", ", dismissals.OrderByDescending(kind => kind.Value).ThenBy(kind => kind.Key).Select(kind => $"{kind.Key} {Per(kind.Value, wickets):P0}"));
        return $"""
            {matches} matches, {matches / minutes:F0} per minute, {Per(ProcessorTime.TotalSeconds, matches):F1} s of CPU time each
            innings   {Per(runs, innings):F0} for {Per(wickets, innings):F1}, run rate {6 * Per(runs, legalBalls):F2} ({string.Join(", ", phaseRuns.Select((scored, phase) => $"{6 * Per(scored, phaseBalls[phase]):F1}"))} by quarter)
            scores    {string.Join(", ", Spread())} (lowest, percentiles 10, 30, 50, 70, 90, highest)
            balls     {Per(dots, balls):P0} dots, {Per(fours, innings):F1} fours and {Per(sixes, innings):F1} sixes per innings
            wickets   {kinds}
            extras    {Per(extras, innings):F1} per innings, {Per(byes, innings):F1} byes and {Per(legByes, innings):F1} leg byes; wides {Per(wides, balls):P1}, no-balls {Per(noBalls, balls):P1} of balls
            appeals   {Per(appeals, matches):F1} reviewable per match, {Per(reviews, matches):F1} reviewed and {Per(reviewsWon, reviews):P0} of those overturned; {Per(downLegUnplayed, downLeg):P0} of balls far down leg are left
            sides     {string.Join(", ", sides.OrderBy(side => side.Key).Select(side => $"{side.Key} {Per(side.Value.Runs, side.Value.Innings):F0} for {Per(side.Value.Wickets, side.Value.Innings):F1}"))}
            won by    {string.Join(", ", wins.OrderByDescending(side => side.Value).ThenBy(side => side.Key).Select(side => $"{side.Key} {Per(side.Value, matches):P0}"))}
            clock     {Per(minutesOfPlay, matches):F1} minutes of play per match, {Per(minutesOfPlay * 60, balls):F1} s per ball
            faults    {watchdogResets} deliveries ended by the watchdog, {stalls} matches stalled
            """;
    }

    private IEnumerable<int> Spread()
    {
        scores.Sort();
        return new[] { 0, 0.1, 0.3, 0.5, 0.7, 0.9, 1 }.Select(share => scores[(int)((scores.Count - 1) * share)]);
    }

    private double Share(string kind) => Per(dismissals.GetValueOrDefault(kind), wickets);

    private static double Per(double amount, double count) => count > 0 ? Math.Round(amount / count, 4) : 0;
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One partnership of an innings.</summary>
public sealed class PartnershipRow : Component
{
    // The fewest runs that can fill a bar, so that tiny partnerships don't look big.
    private const float ShortestFullBar = 30;

    [Child("Wicket")]
    private readonly Text wicket = null!;

    [Child("Name1")]
    private readonly Text firstName = null!;

    [Child("Runs1")]
    private readonly Text firstRuns = null!;

    [Child("Name2")]
    private readonly Text secondName = null!;

    [Child("Runs2")]
    private readonly Text secondRuns = null!;

    [Child("Total/TotalRun")]
    private readonly Text total = null!;

    [Child("Total/TotalBalls")]
    private readonly Text balls = null!;

    [Child("Bars")]
    private readonly PartnershipBar bars = null!;

    /// <summary>Fills the rows with an innings' latest partnerships, and hides any spare rows.</summary>
    public static void Show(IReadOnlyList<PartnershipRow> rows, IReadOnlyList<StatsManager.partnerShipData> stands)
    {
        var longest = stands.Select(static pair => Math.Max(pair.firstPlayerRuns, pair.secondPlayerRuns)).Append(0).Max();
        var first = Math.Max(0, stands.Count - rows.Count);
        for (var i = 0; i < rows.Count; i++)
        {
            var isThere = first + i < stands.Count;
            rows[i].Object.SetActive(isThere);
            if (isThere)
            {
                rows[i].Show(first + i, stands[first + i], MathF.Max(ShortestFullBar, longest));
            }
        }
    }

    /// <param name="longest">Runs that fill a bar.</param>
    private void Show(int number, StatsManager.partnerShipData partnership, float longest)
    {
        wicket.Value = (number + 1).ToString();
        (firstName.Value, secondName.Value) = (partnership.firstPlayerName.ToUpperInvariant(), partnership.secondPlayerName.ToUpperInvariant());
        (firstRuns.Value, secondRuns.Value) = (RunsOf(partnership.firstPlayerRuns), RunsOf(partnership.secondPlayerRuns));
        (total.Value, balls.Value) = (RunsOf(partnership.partnershipRuns), $"({RunsOf(partnership.partnershipBalls)})");
        bars.Shares = (partnership.firstPlayerRuns / longest, partnership.secondPlayerRuns / longest);
    }

    private static string RunsOf(int runs) => Math.Max(0, runs).ToString();
}

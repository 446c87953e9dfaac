namespace Sulvaret.Game;

/// <summary>What the balls of a simulated innings bring.</summary>
internal static class Strokes
{
    // One run in so many is hit in fours, or in sixes.
    private const int RunsToAFour = 12;
    private const int RunsToASix = 30;

    /// <summary>Runs a ball that are run; a side that needs more hits more fours.</summary>
    private const float RunnableRate = 1.1f;

    private const float TwosAmongRuns = 0.12f;

    /// <summary>Spreads runs over balls, and mixes them.</summary>
    /// <returns>The runs that so few balls cannot hold.</returns>
    public static int Share(List<int> strokes, int runs, int count)
    {
        var random = World.Current.Random;
        var sixes = Math.Min(runs / RunsToASix, count);
        var fours = Math.Min(runs / RunsToAFour, count - sixes);
        var run = runs - (sixes * 6) - (fours * 4);
        var left = count - sixes - fours;
        for (; run >= 4 && run > left * RunnableRate && left > 0; left--)
        {
            fours++;
            run -= 4;
        }
        strokes.AddRange(Enumerable.Repeat(6, sixes));
        strokes.AddRange(Enumerable.Repeat(4, fours));
        for (; left > 0; left--)
        {
            var worth = Math.Min(run, run > left * 2 ? 4 : run > left || random.Chance(TwosAmongRuns) ? 2 : 1);
            strokes.Add(worth);
            run -= worth;
        }
        for (var i = strokes.Count - 1; i > 0; i--)
        {
            var j = random.Range(0, i + 1);
            (strokes[i], strokes[j]) = (strokes[j], strokes[i]);
        }
        return run;
    }

    /// <summary>How easily he gets out: 1 for a good batsman, more than twice as much for a tailender.</summary>
    public static float Danger(BatsmanController.BatsmanStats batsman) => MathF.Max(0.3f, 4 * (1.05f - batsman.Skill));
}

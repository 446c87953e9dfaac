using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>One innings in a chart, over by over.</summary>
/// <param name="Length">In overs; the last over may be incomplete.</param>
public readonly record struct ChartSeries(IReadOnlyList<StatsManager.ManhattanData> Overs, float Length, Color Color);

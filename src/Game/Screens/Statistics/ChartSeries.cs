using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>One innings in a chart, over by over.</summary>
public readonly record struct ChartSeries(IReadOnlyList<StatsManager.ManhattanData> Overs, Color Color);

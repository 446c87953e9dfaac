using System.Collections.Concurrent;

namespace Sulvaret.ContentTool;

/// <summary>What a shot's bat meets, found by playing the shot's motion at a ball through each cell where it is wanted.</summary>
internal sealed class ShotReach
{
    /// <summary>Nearer the end of the blade than this the ball goes off the edge.</summary>
    private const float Middle = 0.45f;

    private static readonly ConcurrentDictionary<IResourceStore, IReadOnlyDictionary<int, ShotReach>> Measured = new();

    private readonly float[] contact;

    private ShotReach(float contactTime, float[] contact) => (ContactTime, this.contact) = (contactTime, contact);

    /// <summary>Seconds from the start of the motion to the moment when the ball should pass the striker.</summary>
    public float ContactTime { get; }

    /// <summary>Whether a well-timed shot meets a ball through this cell, counted from 0; off the edge counts.</summary>
    public bool Touches(int cell) => !float.IsNaN(contact[cell]);

    public bool IsMiddled(int cell) => MathF.Abs(contact[cell]) <= Middle;

    /// <summary>Whether the middle of the bat meets a ball at this height anywhere that the shot is wanted.</summary>
    public bool Middles(float height)
    {
        var row = (int)MathF.Round((height - GridLayout.Striker.Start.Y) / GridLayout.Striker.Side);
        return Enumerable.Range(row * GridLayout.Striker.Columns, GridLayout.Striker.Columns).Any(IsMiddled);
    }

    /// <summary>By row of the shot table.</summary>
    public static IReadOnlyDictionary<int, ShotReach> MeasureAll(IResourceStore resources, IEnumerable<Shot> shots) =>
        Measured.GetOrAdd(resources, _ =>
        {
            var reaches = new ConcurrentDictionary<int, ShotReach>();
            Parallel.ForEach(
                shots.Where(shot => shot.IsPlayed),
                () => new SwingBench(resources),
                (shot, _, bench) =>
                {
                    reaches[shot.Index] = Measure(bench, shot);
                    return bench;
                },
                bench => bench.Dispose());
            return reaches;
        });

    private static ShotReach Measure(SwingBench bench, Shot shot)
    {
        var index = (BatsmanAnimationData.AnimationIndex)shot.Index;
        var early = BestStart(bench, shot, index);
        var contact = new float[GridLayout.Striker.Cells];
        for (var cell = 0; cell < contact.Length; cell++)
        {
            var centre = GridLayout.Striker.Centre(cell);
            var x = centre.X + GridLayout.StrikerX;
            var (touched, across) = shot.Suits(x, centre.Y) ? bench.Play(index, x, centre.Y, early) : default;
            contact[cell] = touched?.StartsWith("bat", StringComparison.Ordinal) == true ? across : float.NaN;
        }
        return new ShotReach(bench.ContactTime(index) + early, contact);
    }

    /// <summary>
    /// A swing that crosses the line meets a fast ball later than a slow one, so its best start has room on both sides.
    /// </summary>
    private static float BestStart(SwingBench bench, Shot shot, BatsmanAnimationData.AnimationIndex index)
    {
        const float Most = 0.06f, Step = 0.005f;
        var x = (shot.Zone.From + shot.Zone.To) / 2;
        var height = (shot.Zone.Low + shot.Zone.High) / 2;
        var (sum, count) = (0f, 0);
        for (var early = -Most; early <= Most; early += Step)
        {
            var (touched, across) = bench.Play(index, x, height, early);
            if (touched?.StartsWith("bat", StringComparison.Ordinal) == true && MathF.Abs(across) <= 0.5f)
            {
                sum += early;
                count++;
            }
        }
        return count > 0 ? sum / count : 0;
    }
}

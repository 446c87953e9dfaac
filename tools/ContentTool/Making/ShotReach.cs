using System.Collections.Concurrent;

namespace Sulvaret.ContentTool;

/// <summary>
/// Where a shot's bat can reach, measured by playing its animation at a ball through each cell of its zone.
/// </summary>
internal sealed class ShotReach
{
    /// <summary>Contact further than this from the centre of the blade is an edge.</summary>
    private const float Middle = 0.45f;

    private static readonly ConcurrentDictionary<IResourceStore, IReadOnlyDictionary<int, ShotReach>> Measured = new();

    private readonly float[] contact;

    private ShotReach(float contactTime, float[] contact) => (ContactTime, this.contact) = (contactTime, contact);

    /// <summary>Seconds from the start of the animation until the ball should pass the striker.</summary>
    public float ContactTime { get; }

    /// <summary>True if a well-timed shot makes contact, even an edge, with a ball through this zero-based cell.</summary>
    public bool Touches(int cell) => !float.IsNaN(contact[cell]);

    public bool IsMiddled(int cell) => MathF.Abs(contact[cell]) <= Middle;

    /// <summary>True if the shot middles a ball at this height anywhere in its zone.</summary>
    public bool Middles(float height)
    {
        var row = (int)MathF.Round((height - GridLayout.Striker.Start.Y) / GridLayout.Striker.Side);
        return Enumerable.Range(row * GridLayout.Striker.Columns, GridLayout.Striker.Columns).Any(IsMiddled);
    }

    /// <summary>The reach of every shot, keyed by its row in the shot table.</summary>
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
    /// A swing across the line meets a fast ball later than a slow one, so pick the middle of the start times that
    /// work.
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

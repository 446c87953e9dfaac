namespace Sulvaret.Engine.Desktop.Window;

/// <summary>
/// Has the scene drawn smaller while the machine cannot show 30 pictures a second, and larger again as soon as it can. Most
/// frames count, not their mean: one that takes a second to load says nothing.
/// </summary>
internal sealed class SceneFit
{
    // Not quite 30: a display that shows every second of its pictures is a little late now and then.
    private const double Longest = 1.0 / 28;

    // Seconds and frames that a verdict takes, and how many good ones in a row it takes to grow.
    private const double Watched = 1;
    private const int FewestFrames = 8;
    private const int CalmBeforeGrowth = 3;

    private static readonly float[] Shares = [1, 0.85f, 0.72f, 0.6f];

    private int at;
    private int frames;
    private int slow;
    private int roomy;
    private int calm;
    private double watched;

    /// <summary>Width and height against what the quality wants.</summary>
    public float Share => Shares[at];

    public void Reset() => (at, frames, slow, roomy, calm, watched) = (0, 0, 0, 0, 0, 0);

    /// <param name="seconds">That it took to draw and show a frame with a scene.</param>
    public void Add(double seconds)
    {
        frames++;
        watched += seconds;
        slow += seconds > Longest ? 1 : 0;
        // At worst the whole frame grows with the picture's area.
        var growth = at > 0 ? Shares[at - 1] / Shares[at] : 1;
        roomy += seconds * growth * growth < Longest ? 1 : 0;
        if (frames < FewestFrames || watched < Watched)
        {
            return;
        }
        calm = roomy > frames * 0.9 ? calm + 1 : 0;
        if (slow > frames / 2)
        {
            at = Math.Min(at + 1, Shares.Length - 1);
        }
        else if (at > 0 && calm >= CalmBeforeGrowth)
        {
            at--;
            calm = 0;
        }
        (frames, slow, roomy, watched) = (0, 0, 0, 0);
    }
}

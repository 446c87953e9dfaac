namespace Sulvaret.Engine.Desktop.Window;

/// <summary>
/// Dynamic resolution: lowers the scene's resolution while the machine cannot manage 30 frames per second, and raises
/// it again when it can. It counts slow frames instead of averaging, so one long loading frame does no harm.
/// </summary>
internal sealed class SceneFit
{
    // Slightly under 30 frames per second, because a display at half its refresh rate is occasionally a little late.
    private const double Longest = 1.0 / 28;

    // The minimum seconds and frames per measurement, and the good measurements in a row needed to scale back up.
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

    /// <summary>The scale on the quality preset's width and height.</summary>
    public float Share => Shares[at];

    public void Reset() => (at, frames, slow, roomy, calm, watched) = (0, 0, 0, 0, 0, 0);

    /// <param name="seconds">The time taken to draw and present a frame with a scene.</param>
    public void Add(double seconds)
    {
        frames++;
        watched += seconds;
        slow += seconds > Longest ? 1 : 0;
        // At worst, frame time grows in proportion to the pixel count.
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

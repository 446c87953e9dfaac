using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>
/// Both batsmen at every physics step from a throw, or from the take before a stumping, until the wicket is broken.
/// The third umpire's replay plays this back, because running them again would leave them up to a metre from where they were judged.
/// </summary>
internal sealed class RunnersTrack
{
    private readonly List<(float Time, Runner Striker, Runner NonStriker)> samples = [];

    /// <summary>Game seconds from the start to the last sample.</summary>
    public float Length { get; private set; }

    /// <param name="step">Game seconds since the previous sample.</param>
    public void Add(BatsmanController batsmen, float step)
    {
        Length += step;
        samples.Add((Length, Read(batsmen.OnStrikeBatsmanRig), Read(batsmen.OnNonStrikeBatsmanRig)));
    }

    public void Show(BatsmanController batsmen, float time)
    {
        if (samples.Count == 0)
        {
            return;
        }
        var next = 0;
        while (next < samples.Count - 1 && samples[next].Time < time)
        {
            next++;
        }
        var (from, to) = (samples[Math.Max(0, next - 1)], samples[next]);
        var share = to.Time > from.Time ? Math.Clamp((time - from.Time) / (to.Time - from.Time), 0, 1) : 1;
        Pose(batsmen.OnStrikeBatsmanRig, from.Striker, to.Striker, share);
        Pose(batsmen.OnNonStrikeBatsmanRig, from.NonStriker, to.NonStriker, share);
    }

    private static Runner Read(SceneObject rig)
    {
        var animator = rig.RequireComponent<Animator>();
        return new Runner(rig.Position, rig.Transform.Rotation, animator.State.Hash, animator.NormalisedTime);
    }

    private static void Pose(SceneObject rig, in Runner from, in Runner to, float share)
    {
        rig.Transform.Place(Vector3.Lerp(from.Position, to.Position, share), to.Rotation);
        // Within a state the animator keeps time by itself; entering it again would restart the blend.
        if (rig.RequireComponent<Animator>() is var animator && animator.State.Hash != to.State)
        {
            animator.Play(to.State, to.StateShare);
        }
    }

    private readonly record struct Runner(Vector3 Position, Quaternion Rotation, int State, float StateShare);
}

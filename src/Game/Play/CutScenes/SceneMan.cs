using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>A figure in a scene. He runs to his position, then plays his acts in order until the scene ends.</summary>
internal sealed class SceneMan(Animator animator) : Component, IPhysicsStep
{
    private const float Braking = 4.5f;
    private const float SlowestStep = 0.3f;
    private const float Arrival = 0.03f;

    private int act = -1;
    private float waited;

    public required Vector3 Goal { get; init; }

    /// <summary>Metres per second.</summary>
    public required float Pace { get; init; }

    /// <summary>Seconds before the figure sets off.</summary>
    public float Delay { get; init; }

    /// <summary>The animator states to play on arrival, with their durations.</summary>
    public IReadOnlyList<SceneModel.Act> Acts { get; init; } = [];

    public void PhysicsStep()
    {
        if (waited < Delay)
        {
            waited += World.Clock.PhysicsStepLength;
        }
        else if (act < 0)
        {
            Run(World.Clock.PhysicsStepLength);
        }
        else if (act < Acts.Count - 1 && animator.StateTime >= Acts[act].Seconds)
        {
            animator.Play(Acts[++act].State);
        }
    }

    private void Run(float seconds)
    {
        var way = Goal - Transform.Position;
        var left = way.Length();
        if (left > Arrival)
        {
            var pace = MathF.Min(Pace, SlowestStep + MathF.Sqrt(2 * Braking * left));
            Transform.Position += way / left * MathF.Min(left, pace * seconds);
        }
        else if (Acts.Count > 0)
        {
            act = 0;
            animator.Play(Acts[0].State);
        }
    }
}

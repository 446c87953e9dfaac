namespace Sulvaret.Game;

// The keeper runs across first when a ball is too wide for a dive.
public sealed partial class KeeperController
{
    /// <summary>How far the keeper can reach to either side without running, in metres. The take table extends slightly further.</summary>
    private const float ReachOfDive = 2.1f;

    /// <summary>Average sideways speed from a standing start, in m/s.</summary>
    private const float CrossingSpeed = 2.8f;

    /// <summary>Seconds the keeper takes to read the ball's line.</summary>
    private const float Reaction = 0.2f;

    private float crossing;
    private float crossed;
    private double crossingStart;
    private float crossingTime;

    /// <summary>Starts running for a ball beyond diving range, and moves the take grid to where the keeper will be.</summary>
    private void CrossTowards(float x, float time)
    {
        StopCrossing();
        var aside = x - RootPosition.X;
        var missing = MathF.Abs(aside) - ReachOfDive;
        crossingTime = time - Reaction;
        if (missing <= 0 || crossingTime <= 0)
        {
            return;
        }
        crossing = MathF.CopySign(MathF.Min(missing, CrossingSpeed * crossingTime), aside);
        crossingStart = World.Clock.Time + Reaction;
        m_GridComponent.Transform.Position += new Vector3(crossing, 0, 0);
        PlayAnimation(AnimationIndex.Walk);
    }

    /// <summary>Stops the keeper where he is, because the ball has been deflected.</summary>
    private void StopCrossing()
    {
        if (crossing != 0)
        {
            m_GridComponent.Transform.Position += new Vector3(crossed - crossing, 0, 0);
        }
        crossing = crossed = 0;
    }

    private void Cross()
    {
        if (crossing == crossed)
        {
            return;
        }
        if (GamePlay.m_BallController is { mb_HitBat: true } or { mb_HitPad: true } or { mb_HitBody: true } or { mb_HitStumps: true })
        {
            StopCrossing();
            return;
        }
        var share = Math.Clamp((float)(World.Clock.Time - crossingStart) / crossingTime, 0, 1);
        var way = crossing * share * share * (3 - (2 * share));
        m_KeeperRoot.Position += new Vector3(way - crossed, 0, 0);
        crossed = way;
    }
}

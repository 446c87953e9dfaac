namespace Sulvaret.Game;

// A ball that passes too wide for a dive has him run across first.
public sealed partial class KeeperController
{
    /// <summary>Metres to either side that he takes from where he stands; the table of takes ends a little further out.</summary>
    private const float ReachOfDive = 2.1f;

    /// <summary>m/s across, on average, from standing.</summary>
    private const float CrossingSpeed = 2.8f;

    /// <summary>Seconds until he sees where the ball goes.</summary>
    private const float Reaction = 0.2f;

    private float crossing;
    private float crossed;
    private double crossingStart;
    private float crossingTime;

    /// <summary>Sets off for a ball beyond his dive; the grid of his takes then lies where he will be.</summary>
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

    /// <summary>Something has changed the ball's way: he goes on from where he has got to.</summary>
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

namespace Sulvaret.Game;

/// <summary>Moves people who aren't going for the ball out of its way, and out of the way of anyone who is running.</summary>
public sealed partial class FieldingManager
{
    // Metres from the middle of the body to the ball, or to the middle of another body, as it goes past.
    private const float RoomForBall = 0.5f;
    private const float RoomForRunner = 0.8f;

    /// <summary>In m/s. Anything faster is someone being put back in his place.</summary>
    private const float FastestRunner = 15;

    // Metres to the point where two ways cross. The one who is nearer than the first is past it before the other comes, and
    // beyond the second the two are never there at the same time.
    private const float AtCrossing = 0.8f;
    private const float FarFromCrossing = 3;

    /// <summary>The outfielders, the umpires, the keeper and the batsmen, with their positions one physics step ago.</summary>
    private (Transform Body, Vector3 Before)[] people = [];

    /// <summary>How many of these, from the first, can be asked to make way: the outfielders and the umpires.</summary>
    private int bystanders;

    private void ClearTheWay()
    {
        var ball = GamePlay.m_BallController;
        var seconds = World.Clock.PhysicsStepLength;
        if (ball.m_CurrentBallState == Ball.CurrentBallState.InFielderView)
        {
            LetThrough(GamePlay.m_BatsmanController.OnNonStrikeBatsmanRig.Transform);
            if (GamePlay.BallInPlay.IsChased && !GamePlay.m_BowlerController.IsGoingForBall)
            {
                LetThrough(GamePlay.m_BowlerController.Transform);
            }
        }
        if (ball.m_CurrentBallState >= Ball.CurrentBallState.PostBounce && !GamePlay.m_BatsmanController.mb_IsOut)
        {
            LetRunnersThrough(seconds);
        }

        void LetThrough(Transform man) => Sidestep.Make(man, ball.Transform.Position, ball.m_VelocityFV, RoomForBall, seconds);
    }

    private void LetRunnersThrough(float seconds)
    {
        if (people.Length == 0)
        {
            Transform[] bodies =
            [
                .. m_Fielders.Select(static fielder => fielder.Transform),
                .. GamePlay.m_UmpireController.m_UmpireObjects.Select(static umpire => umpire.Transform),
                GamePlay.m_KeeperController.m_KeeperRoot.Transform,
                .. GamePlay.m_BatsmanController.m_BatsmanObjects.Select(static batsman => batsman.Transform),
            ];
            people = Array.ConvertAll(bodies, static body => (body, body.Position));
            bystanders = m_Fielders.Length + GamePlay.m_UmpireController.m_UmpireObjects.Length;
        }
        for (var i = 0; i < people.Length; i++)
        {
            ref var runner = ref people[i];
            var place = runner.Body.Position;
            var velocity = (place - runner.Before) / seconds;
            runner.Before = place;
            if (velocity.LengthSquared() is < 1 or > FastestRunner * FastestRunner || IsStanding(i))
            {
                continue;
            }
            // Most people are too far away to be worth a closer look.
            var reach = (velocity.Length() * Sidestep.Notice) + RoomForRunner;
            for (var j = 0; j < bystanders; j++)
            {
                if (Vector3.DistanceSquared(people[j].Before, place) < reach * reach && IsStanding(j))
                {
                    Sidestep.Make(people[j].Body, place, velocity, RoomForRunner, seconds);
                }
            }
        }
    }

    /// <summary>True for an umpire, and for an outfielder who has nothing to do.</summary>
    private bool IsStanding(int person) => person < m_Fielders.Length
        ? m_Fielders[person] is { IsGoingForBall: false, mb_IsFielderRunning: false, IsCoveringStumps: false, mb_BallCaught: false }
        : person < bystanders;

    /// <summary>True if a fielder on his way to the ball is about to run across the given way.</summary>
    internal bool IsAnyoneCrossing(Vector3 from, Vector3 to)
    {
        foreach (var fielder in m_Fielders)
        {
            if (fielder.IsGoingForBall && Crosses(fielder.Transform.Position, fielder.m_IntersectionPoint))
            {
                return true;
            }
        }
        return false;

        bool Crosses(Vector3 start, Vector3 end)
        {
            var (way, run, gap) = (to - from, end - start, start - from);
            var sine = Cross(way, run);
            var (share, shareOfRun) = (Cross(gap, run) / sine, Cross(gap, way) / sine);
            return share < 1 && share * way.Length() is > AtCrossing and < FarFromCrossing
                && shareOfRun < 1 && shareOfRun * run.Length() is > 0 and < FarFromCrossing;
        }

        static float Cross(Vector3 a, Vector3 b) => (a.X * b.Z) - (a.Z * b.X);
    }
}

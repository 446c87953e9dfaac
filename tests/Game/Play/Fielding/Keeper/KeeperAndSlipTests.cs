using System.Numerics;
using Sulvaret.Game.Tests.Match;
using static Sulvaret.Game.FielderController.FielderType;

namespace Sulvaret.Game.Tests.Fielding;

public sealed class KeeperAndSlipTests
{
    private const float Apart = 0.6f;

    /// <summary>An inside edge like this is too rare to wait for, so the test deflects the ball as it reaches the striker.</summary>
    [Fact]
    public void The_keeper_lets_a_slip_run_across_before_he_goes_to_the_stumps()
    {
        using var bench = Bowl(new(0.7f, 5));
        var (ball, keeper) = (bench.Match.m_BallController, bench.Match.m_KeeperController);
        bench.PlayUntil(() => ball.Transform.Position.Z > 8);

        (ball.mb_HitBody, bench.Match.m_BowlerController.mb_IsLegBye) = (true, true);
        (ball.m_CurrentBallState, ball.m_VelocityFV) = (Game.Ball.CurrentBallState.InFielderView, new Vector3(4, 0.5f, 6.5f));
        ball.ResolveByes(Vector3.Zero);
        HashSet<string> motions = [];
        var closest = float.MaxValue;
        bench.PlayUntil(() => keeper.IsKeeperReadyAroundStumps(), () =>
        {
            closest = MathF.Min(closest, Gap(bench));
            if (keeper.mb_IsMovingTowardsStumps)
            {
                motions.Add(keeper.m_AnimatorController.State.Name);
            }
        });

        Assert.True(closest > Apart, $"They come within {closest:F2} m of each other.");
        Assert.Subset(new HashSet<string> { "Idle", "Run", "AroundStump_OneStep_Move" }, motions);
    }

    [Fact]
    public void A_slip_makes_room_for_the_keeper_to_dive()
    {
        using var bench = Bowl(new(-1.3f, 5));
        var closest = float.MaxValue;
        bench.PlayUntil(() => bench.Scored.Count > 0, () => closest = MathF.Min(closest, Gap(bench)));

        Assert.True(closest > Apart, $"They come within {closest:F2} m of each other.");
    }

    private static PlayerBench Bowl(Vector2 length)
    {
        var bench = new PlayerBench();
        var field = bench.Match.objFieldingArrangement;
        bench.Face(PlayerBench.Fast(length.X, length.Y), PlayerBench.Leave, atMark: () =>
        {
            field.fielderType = [Slip1, MidOff2, Cover3, Point4, MidOn2, LongOff1, DeepPoint2, DeepExtraCover2, ExtraCover2];
            field.SetFieldingBasedOnBatsmanHand();
        });
        return bench;
    }

    private static float Gap(PlayerBench bench) => MathUtilities.GetDistanceExcludingYAxis(
        bench.Match.m_KeeperController.RootPosition, bench.Match.m_FieldingManager.m_Fielders[0].Transform.Position);
}

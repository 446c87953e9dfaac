using System.Numerics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;
using Sulvaret.Game.Tests.Match;
using static Sulvaret.Game.BowlerController;

namespace Sulvaret.Game.Tests.Bowling;

/// <summary>The person bowls with the devices as the window reports them.</summary>
public sealed class PlayerBowlingTests : IDisposable
{
    private const float Frame = 0.008f;

    private readonly World world = GameBench.Make();

    public void Dispose() => world.Dispose();

    private BowlerController StartBowling(BowlerType kind, BowlerArm arm)
    {
        var match = world.PlayToFirstBall();
        MatchBench.TakeOver(bats: false);
        var bowler = match.m_BowlerController;
        (bowler.m_BowlerStats.type, bowler.m_BowlerStats.bowlingHand, bowler.m_BowlerStats.bowlingSkill) = (kind, arm, 80);
        bowler.Reset();
        var start = match.m_PitchCursor.Transform.Position;
        while (match.transitionController.isTransitionShowed)
        {
            world.Frame(Frame);
        }
        // What he aims with must not run away before he sees it.
        Assert.InRange(Vector3.Distance(start, match.m_PitchCursor.Transform.Position), 0, 0.1f);
        world.PlayFor(0.1f);
        return bowler;
    }

    private void Hold(Key key, float seconds = Frame)
    {
        world.Input.PressKey(key);
        for (var left = seconds; left > 0; left -= Frame)
        {
            world.Frame(Frame);
        }
        world.Input.ReleaseKey(key);
        world.Frame(Frame);
    }

    [Theory]
    // Bowler, the delivery's key, the side to which the ball moves, and km/h
    [InlineData(BowlerType.kFast, BowlerArm.kRight, Key.D2, BowlingDeliveryType.kOutSwinger, -1, 130, 160)]
    [InlineData(BowlerType.kFast, BowlerArm.kLeft, Key.D2, BowlingDeliveryType.kOutSwinger, 1, 130, 160)]
    [InlineData(BowlerType.kMedium, BowlerArm.kRight, Key.D3, BowlingDeliveryType.kInSwinger, 1, 110, 130)]
    [InlineData(BowlerType.kOffSpin, BowlerArm.kRight, Key.D1, BowlingDeliveryType.kOffSpin, 1, 75, 100)]
    [InlineData(BowlerType.kOffSpin, BowlerArm.kLeft, Key.D1, BowlingDeliveryType.kOffSpin, -1, 75, 100)]
    [InlineData(BowlerType.kLegSpin, BowlerArm.kRight, Key.D1, BowlingDeliveryType.kLegSpin, -1, 75, 100)]
    public void Keys_lead_from_the_pitch_point_to_a_ball_that_moves_as_asked(
        BowlerType kind, BowlerArm arm, Key deliveryKey, BowlingDeliveryType delivery, int side, int slowest, int fastest)
    {
        using var entered = world.Enter();
        var bowler = StartBowling(kind, arm);
        var ball = world.Match().m_BallController;
        var cursor = world.Match().m_PitchCursor.Transform;

        var aside = cursor.Position.X;
        Hold(Key.Left, 0.3f);
        Assert.True(cursor.Position.X < aside - 0.3f);
        Hold(Key.Q);
        Assert.True(bowler.Transform.Position.X < 0);
        Hold(Key.E);
        Assert.True(bowler.Transform.Position.X > 0);
        Assert.Equal(arm == BowlerArm.kLeft ? "OVER" : "AROUND", ReadChosenSide());
        Hold(Key.Space);
        Hold(deliveryKey);
        Assert.Equal(delivery, bowler.m_CurrentDeliveryType);
        Hold(side < 0 ? Key.Left : Key.Right, 0.3f);
        Assert.True(bowler.mf_SwingOrSpin * side > 1);
        Hold(Key.Space);
        while (bowler.mf_SpeedBarFill < 0.6f)
        {
            world.Frame(Frame);
        }
        var inHand = (ball.mf_SpeedInBowlingView, ball.m_PitchPointPosition, ball.m_InitialVelocity);
        var foreseen = bowler.ForeseenAtStumps();
        Assert.Equal(inHand, (ball.mf_SpeedInBowlingView, ball.m_PitchPointPosition, ball.m_InitialVelocity));
        Hold(Key.Space);

        var way = Follow(ball);
        var pitch = way.MinBy(static place => place.Y);
        Assert.InRange(Vector3.Distance(pitch with { Y = 0 }, cursor.Position with { Y = 0 }), 0, 0.3f);
        var (start, early, end) = (way[0], way[10], way[^1]);
        var straightOn = start.X + ((end.Z - start.Z) * (early.X - start.X) / (early.Z - start.Z));
        Assert.True((end.X - straightOn) * side > 0.05f, $"{delivery} moves {end.X - straightOn} m");
        Assert.InRange(bowler.mf_BowlingSpeed, slowest, fastest);
        var atStumps = end.X + ((foreseen.Z - end.Z) * (end.X - way[^4].X) / (end.Z - way[^4].Z));
        Assert.InRange(atStumps - foreseen.X, -0.1f, 0.1f);
    }

    [Fact]
    public void The_mark_stays_where_the_player_let_it_go_also_for_the_next_ball()
    {
        using var entered = world.Enter();
        var bowler = StartBowling(BowlerType.kFast, BowlerArm.kRight);
        var cursor = world.Match().m_PitchCursor.Transform;
        // Into the corner.
        Hold(Key.Up, 1);
        Hold(Key.Right, 1);
        var mark = cursor.Position;
        world.PlayFor(1);
        Assert.Equal(mark, cursor.Position);
        bowler.Reset();
        Assert.Equal(mark, cursor.Position);
    }

    /// <summary>Half a second too much of a key must not cost five wides with every ball.</summary>
    [Theory]
    [InlineData(BowlerType.kFast)]
    [InlineData(BowlerType.kMedium)]
    public void However_short_the_mark_is_put_the_keeper_can_reach_the_ball(BowlerType kind)
    {
        using var entered = world.Enter();
        var bowler = StartBowling(kind, BowlerArm.kRight);
        var ball = world.Match().m_BallController;
        Hold(Key.Down, 2);
        Hold(Key.Space);
        Hold(Key.D1);
        Hold(Key.Space);
        while (bowler.mf_SpeedBarFill < 0.85f)
        {
            world.Frame(Frame);
        }
        Hold(Key.Space);
        Follow(ball);
        Assert.False(ball.IsOverHead(ball.mf_BallPredictedPositionInAIGrid), $"It passes the striker at {ball.mf_BallPredictedPositionInAIGrid}.");
    }

    private string ReadChosenSide() => world.Match().m_UIInGameHUD.m_MainPanelHUD.FindDescendant("Image_ChangeBowlerSide")!
        .GetComponentsBelow<Button>().Single(static button => button.IsChosen).Object.GetComponentBelow<Text>()!.Value;

    private List<Vector3> Follow(Game.Ball ball)
    {
        while (!ball.mb_IsBallReleased)
        {
            world.Frame(Frame);
        }
        var way = new List<Vector3>();
        while (ball.Transform.Position.Z < 8)
        {
            world.Frame(Frame);
            way.Add(ball.Transform.Position);
        }
        return way;
    }
}

using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Plays a whole match without a person or a window: the computer has both sides, and every screen that waits is
/// answered with the key that a player would press.
/// </summary>
public sealed class SelfPlay
{
    // Five physics steps a frame; nothing in a match depends on it but the cost.
    private const float FrameTime = 0.04f;

    // Real seconds without a new ball after which a match counts as stuck.
    private const float LongestPause = 90;

    private readonly World world;
    private readonly GamePlayController match;
    private double lastSign;
    private int lastBalls = -1;

    private SelfPlay(World world)
    {
        this.world = world;
        match = GamePlayController.Instance;
    }

    public static SelfPlay Start(World world, QuickMatch setUp)
    {
        using var entry = world.Enter();
        (setUp with { IsComputerOnly = true }).Start();
        while (GamePlayController.Existing is null || GameManager.Instance.IsLoading)
        {
            world.Frame(FrameTime);
        }
        return new SelfPlay(world);
    }

    /// <summary>No ball was bowled and no screen went on for far too long.</summary>
    public bool IsStuck { get; private set; }

    public bool IsOver { get; private set; }

    /// <summary>Runs to the result, or until nothing moves any more.</summary>
    public void Finish()
    {
        while (!IsOver && !IsStuck)
        {
            Step();
        }
    }

    public void Step()
    {
        using var entry = world.Enter();
        AnswerScreen();
        world.Frame(FrameTime);
        IsOver = world.Scenes.Find<UIMatchResult>() is not null;
        Watch();
    }

    /// <summary>Presses Enter now and then while a screen waits for a choice.</summary>
    private void AnswerScreen()
    {
        world.Input.ReleaseKey(Key.Enter);
        if (world.Clock.FrameCount % 8 == 0 && world.Scenes.Find<FocusScope>() is not null)
        {
            world.Input.PressKey(Key.Enter);
        }
    }

    private void Watch()
    {
        var balls = match.m_MatchInfo is { } state
            ? state.inningsData.Sum(innings => innings.TeamBallsFaced + innings.Extras) + (state.currentInningsIndex * 10000)
            : 0;
        if (balls != lastBalls)
        {
            lastBalls = balls;
            lastSign = world.Clock.RealTime;
        }
        IsStuck = world.Clock.RealTime - lastSign > LongestPause;
    }
}

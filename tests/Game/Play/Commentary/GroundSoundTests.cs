using Serilog;
using Serilog.Core;
using Serilog.Events;
using Sulvaret.Engine.Audio;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.Commentary;

/// <summary>Listens to what the sound device would be given while a match is played.</summary>
public sealed class GroundSoundTests : ILogEventSink
{
    private const int FramesASecond = 30;

    private readonly List<string> warnings = [];

    void ILogEventSink.Emit(LogEvent logEvent) => warnings.Add(logEvent.RenderMessage());

    [Fact]
    public void The_ground_murmurs_without_a_gap_and_roars_at_a_boundary()
    {
        using var log = new LoggerConfiguration().MinimumLevel.Warning().WriteTo.Sink(this).CreateLogger();
        using var world = GameWorld.Create(new WorldOptions
        {
            Resources = GameBench.Resources, Storage = new MemoryFileStore(), Seed = 2, FailsFast = true, HasViewer = true, Log = log,
        });
        world.Audio.HasDevice = true;
        new QuickMatch("INDIA", "AUSTRALIA", 2) { IsComputerOnly = true }.StartIn(world);
        using var entered = world.Enter();
        // The ground alone is listened to.
        CommentaryManager.Instance.isCommentaryButtonOn = false;
        var match = GamePlayController.Instance;
        var buffer = new float[AudioClip.SampleRate / FramesASecond];
        var (quietest, loudest, boundaries, usual) = (float.MaxValue, 0f, 0, 0f);
        var roars = new List<float>();
        var sinceHit = double.MaxValue;
        var wasHit = false;
        while (match.m_MatchInfo is not { currentInningsIndex: > 0 })
        {
            world.Frame(1f / FramesASecond);
            world.Audio.Mix(buffer);
            if (!match.isMatchStarted)
            {
                continue;
            }
            var level = MathF.Sqrt(buffer.Sum(static sample => sample * sample) / buffer.Length);
            loudest = MathF.Max(loudest, buffer.Max(MathF.Abs));
            usual = usual == 0 ? level : float.Lerp(usual, level, 0.002f);
            quietest = MathF.Min(quietest, level);
            var isHit = match.BallInPlay.GoesToBoundary && match.m_BallController.mb_HitBat && !ReplayManager.Instance.isReplay;
            if (isHit && !wasHit)
            {
                boundaries++;
                sinceHit = 0;
                roars.Add(0);
            }
            wasHit = isHit;
            sinceHit += 1.0 / FramesASecond;
            if (sinceHit is > 0.5 and < 2.5)
            {
                roars[^1] = MathF.Max(roars[^1], level);
            }
        }
        Assert.DoesNotContain(warnings, static warning => warning.Contains("There is no sound"));
        Assert.True(boundaries > 0);
        Assert.All(roars, roar => Assert.True(roar > 2 * usual, $"{roar:F3} over {usual:F3}"));
        Assert.InRange(quietest, 0.004f, 1);
        Assert.InRange(loudest, 0, 0.99f);
    }
}

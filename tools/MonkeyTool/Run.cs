using System.Diagnostics;
using System.Text.RegularExpressions;
using Serilog;
using Serilog.Events;

namespace Sulvaret.MonkeyTool;

/// <summary>One seed: a player who starts with an empty data folder and plays many sessions on the same saves.</summary>
internal sealed class Run(int seed, Plan plan, Tally tally)
{
    private readonly Queue<string> trail = new();
    private readonly Ledger ledger = new();
    private Random random = new(seed);
    private Computer computer = null!;
    private double seconds;
    private long lastFrame = Stopwatch.GetTimestamp();
    private string place = "";
    private string? forgery;
    private bool isHung;

    public void Play(Func<bool> isTimeUp)
    {
        computer = new Computer(random.Next(2) == 0 ? "" : "monkey", OnLogged);
        var (store, memory, forger) = (new MortalStore([]), new Memory(random, seed) { IsPatient = plan.IsPatient }, new Forger());
        if (random.Next(2) == 0)
        {
            // The shop and training can only be exercised with money.
            var wallet = new EconomyHandler.EconomyPrefs { Coins = 200_000, Tickets = 500 };
            store.Write($"{GamePrefsManager.kRootDirectory}/{nameof(EconomyHandler.EconomyPrefs)}.dat", RecordFile.Write(wallet));
        }
        while (seconds < plan.Minutes * 60 && !isTimeUp())
        {
            store = new MortalStore(store.Files);
            Session(store, memory, plan.IsPatient ? random.Next(900, 2700) : random.Next(4) == 0 ? random.Next(1, 30) : random.Next(30, plan.Forges ? 200 : 600));
            computer.Now += TimeSpan.FromHours(random.Next(4) == 0 ? random.Next(100) : 0);
            for (var trial = 0; plan.Forges && trial < 12 && !isTimeUp(); trial++)
            {
                TryForgery(forger, new MortalStore(store.Files), memory.Aim);
            }
            forger.Remember(store);
        }
        tally.AddPlayTime(seconds);
    }

    public bool ReportIfHung()
    {
        if (!isHung && Stopwatch.GetElapsedTime(lastFrame).TotalSeconds > 90)
        {
            isHung = true;
            Fail("HANG: a frame never ends on " + place);
        }
        return isHung;
    }

    /// <summary>Plays on a copy of the saves with its own random numbers, so the main run is not affected.</summary>
    private void TryForgery(Forger forger, MortalStore store, string aim)
    {
        var own = random;
        random = new Random(own.Next());
        if (forger.Forge(store, random) is var (what, itsAim))
        {
            forgery = what;
            tally.Count(Sighting.Event, "forgery tried: " + $"{what[..what.IndexOf(' ')]} {Forger.RecordOf(what)}");
            Session(store, new Memory(random, seed) { Aim = itsAim ?? aim, Due = (random.Next(3) == 0 ? Mood.Play : Mood.Hurry, random.Next(4, 25)) }, 45);
        }
        (random, forgery) = (own, null);
    }

    /// <summary>Plays from start-up until the game is killed, is closed or fails.</summary>
    private void Session(MortalStore store, Memory memory, int length)
    {
        Note($"START {forgery}");
        var frameTime = 1f / (random.Next(4) switch { 0 => 60, 1 => 15, _ => 30 });
        var log = new LoggerConfiguration().MinimumLevel.Warning().WriteTo.Sink(computer).CreateLogger();
        World? world = null;
        try
        {
            world = GameWorld.Create(new WorldOptions
            {
                Resources = new SpeechSpy(plan.Resources, tally), Storage = store, Log = log, Seed = (ulong)random.Next(), Host = computer,
                Calendar = computer, HasViewer = !plan.IsBlind, Painter = plan.IsPainted ? new BlankPainter() : null,
            });
            using var entered = world.Enter();
            GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU);
            world.Frame(0);
            var sight = new Sight(world);
            var hands = new Hands(world, sight, random, memory, Note);
            var watch = new Watch(world, sight, tally, forgery is null ? ledger : null, what => Fail(what));
            var coverage = new Coverage(sight, tally);
            // 0: killed in the middle of a save; 1 and 2: killed between frames; 3: closed properly.
            var ending = random.Next(4);
            foreach (var _ in hands.Live())
            {
                var time = random.Next(200) == 0 ? 0.1f : frameTime;
                world.Frame(time);
                (seconds, lastFrame) = (seconds + time, Stopwatch.GetTimestamp());
                computer.Now += TimeSpan.FromSeconds(time);
                if (world.HasViewer && !plan.IsPainted && world.Clock.FrameCount % 32 == 0)
                {
                    // Posing the figures takes longer than everything else, and the match does not depend on it.
                    world.Scenes.FindAll<ActorFigure>().ForEach(static figure => figure.Enabled = false);
                }
                if (store.IsDead)
                {
                    tally.Count(Sighting.Event, "killed while saving");
                    ledger.Doubt();
                    return;
                }
                coverage.AfterFrame();
                if (watch.AfterFrame(hands.IsPurposeful) is var now && now != place)
                {
                    Note("now at " + (place = now));
                }
                if (world.IsEnding || watch.IsStuck || world.Clock.RealTime > length + (ending == 0 ? 60 : 0))
                {
                    break;
                }
                if (world.Clock.RealTime > length && store.ChangesLeft > 3)
                {
                    store.ChangesLeft = random.Next(4);
                }
            }
            watch.BeforeEnd();
            var isKilled = !world.IsEnding && ending < 3;
            tally.Count(Sighting.Event, isKilled ? "killed" : "closed");
            if (!isKilled)
            {
                store.ChangesLeft = int.MaxValue;
                GameManager.Existing?.playerAnalytics?.Save();
                world.Dispose();
            }
        }
        catch (Exception failure)
        {
            Fail("EXCEPTION " + Describe(failure), failure);
            ledger.Doubt();
            seconds++;
        }
    }

    private void OnLogged(LogEvent line)
    {
        // Reporting a forged file as damaged is the right behaviour.
        if (forgery is null || !Regex.IsMatch(line.MessageTemplate.Text, "cannot be read|later version"))
        {
            var words = Sight.WithoutNumbers(line.RenderMessage());
            Fail($"LOG {line.Level}: {words} {(line.Exception is { } failure ? Describe(failure) : "")}", line.Exception);
        }
    }

    private void Note(string what)
    {
        trail.Enqueue($"   {seconds,8:F2} {what}");
        if (plan.Traces)
        {
            Console.WriteLine($"{seconds,8:F2} {what}");
        }
        if (trail.Count > 24)
        {
            trail.Dequeue();
        }
    }

    /// <param name="what">Anything after " | " is detail that differs from case to case.</param>
    private void Fail(string what, Exception? failure = null)
    {
        var parts = what.Split(" | ", 2);
        Note("FAILED " + what);
        tally.Fail(
            (forgery is null ? "" : "FORGED: ") + parts[0],
            $"--seed {seed} --minutes {(int)(seconds / 60) + 1}{plan.Switches}  at {seconds:F2} s on {place} {parts.ElementAtOrDefault(1)} {forgery}",
            string.Join('\n', trail) + "\n" + string.Join('\n', (failure?.ToString() ?? "").Split('\n').Take(14)));
    }

    private static string Describe(Exception failure)
    {
        var lines = new StackTrace(failure.GetBaseException(), fNeedFileInfo: true).GetFrames().Where(static frame => frame.GetFileName() is not null);
        return $"{failure.GetBaseException().GetType().Name} at " + string.Join(" < ", lines.Take(3).Select(static frame => $"{Path.GetFileName(frame.GetFileName())}:{frame.GetFileLineNumber()}"));
    }
}

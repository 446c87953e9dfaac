using System.Diagnostics;
using Sulvaret.Desktop;
using Sulvaret.Engine.Resources;
using Sulvaret.MonkeyTool;

try
{
    return Play(new Options(args, "seed", "count", "minutes", "cores", "stop-after", "blind!", "painted!", "forge!", "patient!", "coverage!", "trace!"));
}
catch (UsageException problem)
{
    Console.Error.WriteLine(problem.Message);
    return 2;
}

static int Play(Options options)
{
    var (first, count) = (options.Whole("seed", 1), options.Whole("count", 1));
    var plan = new Plan(
        ContentFolder.Find(), options.Whole("minutes", 60),
        options.Has("blind"), options.Has("painted"), options.Has("forge"), options.Has("patient"), options.Has("trace"));
    var (tally, clock, lastSeed) = (new Tally(), Stopwatch.StartNew(), first - 1);
    var deadline = TimeSpan.FromSeconds(options.Whole("stop-after", int.MaxValue));
    var runs = new Run?[options.Whole("cores", Environment.ProcessorCount)];
    var workers = runs.Select((_, core) => new Thread(() => Work(core)) { IsBackground = true }).ToList();
    workers.ForEach(static worker => worker.Start());
    for (var core = 0; core < workers.Count; core++)
    {
        // A thread stuck in a frame is reported and abandoned.
        while (!workers[core].Join(200) && runs[core]?.ReportIfHung() is not true)
        {
        }
    }

    if (options.Has("coverage"))
    {
        Console.WriteLine(Coverage.Report(tally, plan.Resources));
    }
    Console.WriteLine(tally.Summary());
    return tally.HasFailures ? 1 : 0;

    void Work(int core)
    {
        while (clock.Elapsed < deadline && Interlocked.Increment(ref lastSeed) is var seed && seed < first + count)
        {
            (runs[core] = new Run(seed, plan, tally)).Play(() => clock.Elapsed >= deadline);
        }
        runs[core] = null;
    }
}

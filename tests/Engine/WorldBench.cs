using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Tests;

/// <summary>A small world that tests step manually.</summary>
internal static class WorldBench
{
    public static World Make() => new(new WorldOptions { Resources = new MemoryResources(), FailsFast = true });

    public static void RunFor(this World world, float seconds)
    {
        for (var steps = (int)MathF.Round(seconds / 0.008f); steps > 0; steps--)
        {
            world.Frame(0.008f);
        }
    }
}

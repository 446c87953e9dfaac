using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests;

/// <summary>Creates a windowless game with the real content and a given storage.</summary>
internal static class GameBench
{
    public static IResourceStore Resources => Content.Value;

    private static readonly Lazy<ContentFolder> Content = new(ContentFolder.Find);

    public static World Make(IFileStore? storage = null, ulong seed = 1) => GameWorld.Create(new WorldOptions
    {
        Resources = Content.Value,
        Storage = storage ?? new MemoryFileStore(),
        Seed = seed,
        FailsFast = true,
    });
}

using Serilog;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Host;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Services;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Engine.Scene;

/// <summary>What a host passes to a world: everything that differs between a window, a test and a simulation.</summary>
public sealed record WorldOptions
{
    public required IResourceStore Resources { get; init; }

    public IFileStore Storage { get; init; } = new MemoryFileStore { OutlivesWorld = false };

    public ILogger Log { get; init; } = Serilog.Core.Logger.None;

    public ulong Seed { get; init; } = 1;

    /// <summary>
    /// True in tests, so that an exception in a timed sequence propagates. Otherwise it is logged and play continues.
    /// </summary>
    public bool FailsFast { get; init; }

    /// <summary>False for a headless world, whose components skip all purely visual work.</summary>
    public bool HasViewer { get; init; }

    /// <summary>Paints textures. Setting this implies <see cref="HasViewer"/>.</summary>
    public IPainter? Painter { get; init; }

    /// <summary>
    /// True if a person is playing, in which case background work is shown whenever it is ready. Otherwise the frame
    /// waits for it, so that the same seed always gives the same frames.
    /// </summary>
    public bool IsLive { get; init; }

    public IHostServices Host { get; init; } = new NoHostServices();

    /// <summary>Ads, remote values, analytics and messaging. Null gives <see cref="LocalServices"/> on <see cref="Storage"/>.</summary>
    public IServiceLayer? Services { get; init; }

    /// <summary>The source of the date, for anything that lasts days. Tests supply one that they can advance.</summary>
    public TimeProvider Calendar { get; init; } = TimeProvider.System;

    /// <summary>Tests set this to false to simulate being offline.</summary>
    public bool IsConnected { get; init; } = true;
}

using Serilog;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Host;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Services;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Engine.Scene;

/// <summary>What a host hands to a world. Everything that differs between a window, a test and a balance run is here.</summary>
public sealed record WorldOptions
{
    public required IResourceStore Resources { get; init; }

    public IFileStore Storage { get; init; } = new MemoryFileStore { OutlivesWorld = false };

    public ILogger Log { get; init; } = Serilog.Core.Logger.None;

    public ulong Seed { get; init; } = 1;

    /// <summary>Tests let a failure inside a timed sequence through; a player's game logs it and goes on.</summary>
    public bool FailsFast { get; init; }

    /// <summary>False where nobody looks: components then skip everything that only serves the picture.</summary>
    public bool HasViewer { get; init; }

    /// <summary>Makes pictures from drawing orders. A world that has one has a viewer.</summary>
    public IPainter? Painter { get; init; }

    /// <summary>
    /// Somebody plays: what other cores prepare is shown when it is ready. Elsewhere the frame that shows it waits, so that
    /// the same seed gives the same pictures.
    /// </summary>
    public bool IsLive { get; init; }

    public IHostServices Host { get; init; } = new NoHostServices();

    /// <summary>Ads, remote values, analytics and messaging. Null gives <see cref="LocalServices"/> on <see cref="Storage"/>.</summary>
    public IServiceLayer? Services { get; init; }

    /// <summary>The date, for what lasts days; tests bring one that they can turn.</summary>
    public TimeProvider Calendar { get; init; } = TimeProvider.System;

    /// <summary>False lets a test play without a network.</summary>
    public bool IsConnected { get; init; } = true;
}

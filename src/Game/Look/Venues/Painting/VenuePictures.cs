/*
 * Hands out the venue's textures, painting each on first request. Surfaces, spectators and blades
 * live in the resource store under fixed keys, while the outfield, pitch and sky each have a
 * LastPicture slot that holds one texture by name. PaintAhead asks for all of them on a background
 * thread, so that a later request finds them finished or waits for the one in progress.
 */
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>
/// Caches the grounds' textures. Shared ones are always kept; large per-ground ones are kept only for the latest ground, ready for another
/// match there. The menus have them painted in advance.
/// </summary>
internal sealed class VenuePictures
{
    private readonly IResourceStore resources;
    private readonly IPainter painter;
    private readonly LastPicture outfield = new();
    private readonly LastPicture pitch = new();
    private readonly LastPicture sky = new();

    private VenuePictures(IResourceStore resources, IPainter painter) => (this.resources, this.painter) = (resources, painter);

    public Texture Surfaces => resources.Shared("venue surfaces", () => Complete(new SurfacePictures(painter, Lettering.Of(resources)).Paint()));

    public Texture Spectators => resources.Shared("spectators", static () => Complete(CrowdPictures.Paint()));

    public Texture Blades => resources.Shared("grass blades", static () => Complete(GrassPictures.PaintBlades()));

    /// <summary>
    /// One instance per store, so that PaintAhead and later callers meet in the same slots.
    /// </summary>
    public static VenuePictures Of(IResourceStore resources, IPainter painter) =>
        resources.Shared("venue pictures", () => new VenuePictures(resources, painter));

    /// <summary>
    /// The look's name alone is the key, so looks must have distinct names.
    /// </summary>
    public Texture Outfield(VenueLook look) => outfield.Get(look.Name, () => new OutfieldPicture(look, painter, Lettering.Of(resources)).Paint());

    public Texture Pitch(GameEntryPrefs.PitchType type) => pitch.Get(type.ToString(), () => new PitchPicture(type).Paint());

    /// <summary>
    /// The hour is part of the key: a change of hour at the same ground paints a new sky.
    /// </summary>
    public Texture Sky(VenueLook look, VenueHour hour) => sky.Get($"{look.Name} {hour}", () => new SkyPicture(look, hour).Paint());

    /// <summary>Starts building a ground in the background. A caller that needs a texture before it is ready will block.</summary>
    public static void PaintAhead(World world, MatchSetup match)
    {
        if (world.Painter is not { } painter)
        {
            return;
        }
        var (settings, venue) = (match.Settings, Venue.At(match.Settings.stadium));
        var (pictures, look) = (Of(world.Resources, painter), VenueLooks.For(venue.DayScene));
        var hour = Stadium.ReadHour(world.Resources, venue.Folder, settings.stadiumMode != 0 ? GameManager.StadiumMode.Night : GameManager.StadiumMode.Afternoon);
        VenueAhead.Of(world.Resources).Begin(world, look, hour, hasWhiteBall: match.Kind.Type != Defines.MatchType.TEST_MATCH);
        _ = Task.Factory.StartNew(
            () =>
            {
                // Set before the first texture is requested, as the painting below goes through
                // PixelMap.
                PixelMap.IsBesideGame = true;
                // The values are discarded; reading them is what causes the painting. LongRunning
                // asks for a thread outside the pool, which this work would otherwise occupy.
                _ = (pictures.Outfield(look), pictures.Sky(look, hour), pictures.Pitch(settings.pitchType), pictures.Surfaces, pictures.Spectators, pictures.Blades);
            },
            CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    /// <summary>Adds the mipmaps, which would otherwise be built while the player waits for the first frame.</summary>
    private static Texture Complete(Texture painted)
    {
        if (painted.HasMipmaps)
        {
            // A layer count of zero is treated as one.
            painted.Changed(Mipmaps.Of(painted.Pixels, painted.Width, painted.Height, Math.Max(1, painted.Layers)));
        }
        return painted;
    }

    private sealed class LastPicture
    {
        private readonly Lock changing = new();
        private string? name;
        private Lazy<Texture>? picture;

        public Texture Get(string wanted, Func<Texture> paint)
        {
            Lazy<Texture> found;
            lock (changing)
            {
                // A new name replaces the old entry, so alternating between two names repaints
                // each time.
                if (picture is null || name != wanted)
                {
                    (name, picture) = (wanted, new Lazy<Texture>(() => Complete(paint())));
                }
                found = picture;
            }
            // Painting happens outside the lock. Lazy lets one thread paint while others wanting
            // the same picture wait, and a request for another name can still swap the entry
            // meanwhile.
            return found.Value;
        }
    }
}

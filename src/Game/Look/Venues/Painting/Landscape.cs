/*
 * Paints far terrain over the lower part of a panorama that already holds the sky. Paint handles
 * the columns in parallel, which works because PaintColumn writes to its own column only. Each
 * column steps from near to far, asks heightAt for the ground, and colours newly visible rows with
 * SeaAt or LandAt before mixing in haze. Coast and Hills are the height functions a caller can
 * pass in; a result of zero or less is painted as sea.
 */
using System.Runtime.CompilerServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Distant hills, cliffs and sea. Each column of the panorama marches outwards over the terrain and paints whatever rises above the nearer
/// land.
/// </summary>
internal sealed class Landscape(VenueHour hour, Func<float, float, float> heightAt) : IHorizon
{
    private const float Nearest = 400;
    private const float Farthest = 13000;
    private const float EyeHeight = 14;

    // Scales the distance at which the terrain is sampled, which sets the mountains' apparent size.
    private const float Closeness = 0.62f;

    private static readonly Vector3 Bush = new(0.055f, 0.085f, 0.030f);
    private static readonly Vector3 DryGrass = new(0.13f, 0.125f, 0.06f);
    private static readonly Vector3 Rock = new(0.22f, 0.185f, 0.15f);
    private static readonly Vector3 Water = new(0.012f, 0.07f, 0.12f);

    private readonly Vector3 haze = Vector3.Lerp(hour.Horizon, hour.Haze, 0.5f);
    /// <summary>
    /// Haze per metre, so a larger value hides more. At 13000 m the haze share is 1 - exp(-0.845) =
    /// 0.57 without floodlights and 1 - exp(-1.3) = 0.73 with them.
    /// </summary>
    private readonly float clearness = hour.Floodlight > 0 ? 0.00010f : 0.000065f;

    public void Paint(Vector3[] light, int width, int height) =>
        PixelMap.ForEach(0, width, column => PaintColumn(light, width, height, column));

    /// <summary>A flat-topped mountain to the north, a peak beside it, the sea behind.</summary>
    [MethodImpl(Grain.Hot)]
    public static float Coast(float x, float z)
    {
        var distance = MathF.Sqrt((x * x) + (z * z));
        var heading = MathF.Atan2(x, z);
        var side = Turn.Between(0, (heading + 0.30f) * 180 / MathF.PI) * MathF.PI / 180;
        var broad = Grain.Cloudy((x * 0.00055f) + 20, (z * 0.00055f) + 20, 7);
        // Folds the noise about its middle, so that 0.5 becomes a crest of 1, 0.4 gives 0.8, and
        // both 0 and 1 become valleys.
        var ridge = 1 - MathF.Abs((2 * Grain.Cloudy((x * 0.0011f) + 3, (z * 0.0011f) + 3, 6)) - 1);
        var isMountain = Ease.Smooth(1.15f, 0.62f, MathF.Abs(side) + (0.25f * (broad - 0.5f)));
        var rise = Ease.Smooth(2300, 4500, distance + (500 * (broad - 0.5f)) + (500 * (ridge - 0.6f)));
        rise += 0.16f * (Grain.Cloudy((heading * 26) + 47, 4, 4) - 0.5f);
        // Slopes first, then the cliff: a second, much steeper step.
        var table = ((0.50f * Ease.Smooth(0, 0.80f, rise)) + (0.50f * Ease.Smooth(0.70f, 0.86f, rise))) * (900 + (46 * broad));
        var peak = 520 * Ease.Smooth(0.30f, 0, MathF.Abs(side - 1.02f)) * Ease.Smooth(2400, 3500, distance) * (0.5f + (0.7f * ridge)) * Ease.Smooth(5200, 3700, distance);
        var hills = Ease.Smooth(2.3f, 1.4f, MathF.Abs(side)) * Ease.Smooth(900, 5000, distance) * 330 * broad;
        var shore = 70 * broad * Ease.Smooth(1.9f, 1.2f, MathF.Abs(side)) * Ease.Smooth(400, 2500, distance);
        // The largest shape wins instead of adding up, so the hills do not raise the mountain. The
        // -8 sinks places where the other terms have faded out below zero, which makes them sea;
        // that happens once side is more than 2.3 radians from the mountain's middle.
        return MathF.Max(isMountain * table * (0.83f + (0.2f * ridge)), MathF.Max(peak, hills)) + (isMountain * 12) - 8 + shore;
    }

    /// <summary>Low wooded hills all round.</summary>
    public static float Hills(float x, float z)
    {
        var distance = MathF.Sqrt((x * x) + (z * z));
        var broad = Grain.Cloudy((x * 0.0004f) + 31, (z * 0.0004f) + 12, 6);
        var ridge = 1 - MathF.Abs((2 * Grain.Cloudy((x * 0.0008f) + 13, (z * 0.0008f) + 3, 5)) - 1);
        // The base of 14 keeps this land above the water and equals EyeHeight, so the flat ground
        // nearest the viewer lies exactly on the horizon.
        return 14 + (Ease.Smooth(900, 6500, distance) * ((420 * broad) + (170 * ridge)) * (0.35f + (0.9f * Grain.Blobs(MathF.Atan2(x, z) * 1.6f, 7))));
    }

    [MethodImpl(Grain.Hot)]
    private void PaintColumn(Vector3[] light, int width, int height, int column)
    {
        var (sin, cos) = MathF.SinCos((column + 0.5f) / width * MathF.Tau);
        var (next, highest) = (0, -1f);
        // Steps grow with distance, about 830 in all, so that near and far land get similar detail
        // for their size on screen.
        for (var distance = Nearest; distance < Farthest; distance *= 1.0042f)
        {
            var (x, z) = (sin * distance * Closeness, cos * distance * Closeness);
            var ground = MathF.Max(0, heightAt(x, z));
            var elevation = MathF.Atan2(ground - EyeHeight, distance);
            if (next == 0)
            {
                // The first sample fills everything below it.
                elevation = MathF.Max(elevation, -0.03f);
            }
            var row = Math.Min(height - 1, (int)(Panorama.Row(elevation) * height));
            // The next variable is the lowest row still unpainted. A sample that does not reach it
            // is hidden by nearer land, or falls in a row that is already filled, and skipping it
            // here also saves the costly colouring.
            if ((elevation <= highest && elevation >= 0) || row < next)
            {
                continue;
            }
            highest = elevation;
            var color = ground <= 0 ? SeaAt(sin, cos, distance) : LandAt(x, z, ground, distance);
            // The ground plane fades into haze at its edge, so the landscape must start equally hazy.
            var edge = 0.72f * Ease.Smooth(2600, 700, distance);
            color = Vector3.Lerp(color, haze, MathF.Max(edge, 1 - MathF.Exp(-distance * clearness)));
            for (; next <= row; next++)
            {
                light[(next * width) + column] = color;
            }
        }
    }

    private Vector3 SeaAt(float sin, float cos, float distance)
    {
        var towardsSun = Math.Clamp(Vector3.Dot(new Vector3(sin, 0, cos), Vector3.Normalize(hour.Sun with { Y = 0 })), 0, 1);
        // The logarithm turns the growing steps of the march into even ones, about 0.126 in the
        // noise for each, so the ripples tighten towards the horizon.
        var ripples = 0.6f + (0.4f * Grain.Blobs(MathF.Atan2(sin, cos) * 60, MathF.Log(distance) * 30));
        return (Vector3.Lerp(Water, hour.Horizon * 0.6f, 0.30f + (0.5f * Ease.Smooth(400, 6000, distance))) * (hour.HasStars ? 0.5f : 1))
            + (hour.SunColor * (MathF.Pow(towardsSun, 14) * 0.30f * ripples));
    }

    [MethodImpl(Grain.Hot)]
    private Vector3 LandAt(float x, float z, float ground, float distance)
    {
        const float reach = 14;
        // Takes the slope from the heights 14 units to either side. Level ground gives (0, 28, 0),
        // which normalizes to straight up.
        var normal = Vector3.Normalize(new Vector3(
            heightAt(x - reach, z) - heightAt(x + reach, z), 2 * reach, heightAt(x, z - reach) - heightAt(x, z + reach)));
        var steep = Ease.Smooth(0.80f, 0.58f, normal.Y + (0.10f * (Grain.Cloudy(x * 0.01f, z * 0.01f, 3) - 0.5f)));
        // The noise changes much faster with height than along the ground, which lays the rock in
        // nearly level bands.
        var strata = Grain.Cloudy((x * 0.004f) + (z * 0.003f), ground * 0.035f, 4);
        var surface = Vector3.Lerp(
            Vector3.Lerp(Bush, DryGrass, Grain.Cloudy(x * 0.004f, z * 0.004f, 4) * Ease.Smooth(300, 2600, distance)), Rock * (0.58f + (0.7f * strata)), steep);
        // Buildings appear only on low ground at middle distances, and the second noise gathers
        // them into clusters.
        var town = ground < 170 && distance is < 5300 and > 900
            ? Grain.Blobs(x * 0.055f, z * 0.055f) * Ease.Smooth(0.35f, 0.6f, Grain.Cloudy((x * 0.002f) + 5, z * 0.002f, 3))
            : 0;
        if (town > 0.72f)
        {
            surface = Grain.Blobs(x * 0.09f, z * 0.1f) > 0.5f ? new Vector3(0.62f, 0.59f, 0.54f) : new Vector3(0.36f, 0.18f, 0.12f);
        }
        var color = surface * ((hour.SunColor * (1.15f * MathF.Pow(MathF.Max(0, Vector3.Dot(normal, hour.Sun)), 1.3f)))
            + (hour.SkyAt(Vector3.UnitY) * (0.5f + (0.4f * normal.Y))) + (hour.Horizon * 0.14f));
        return hour.HasStars && town > 0.70f ? color + (new Vector3(1.2f, 0.75f, 0.35f) * Ease.Smooth(0.70f, 0.9f, town)) : color;
    }
}

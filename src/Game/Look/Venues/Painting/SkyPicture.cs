/*
 * Builds the sky in linear light and turns it into a texture. Paint runs its stages in a fixed
 * order: PaintSoftRow fills the half-size buffer, FillRow enlarges that into the light buffer and
 * adds stars, the chosen horizon paints over the result, and Develop converts it to display
 * colours. Each stage reads what the one before it wrote, so they cannot be swapped, though the
 * rows within a stage run in parallel. Rows start at the lowest elevation.
 */
using System.Runtime.CompilerServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Paints the panorama around a ground: sky and clouds, then the scenery on the horizon.</summary>
internal sealed class SkyPicture(VenueLook venue, VenueHour hour)
{
    private const int Width = 4096;
    private const int Height = 1024;

    // Clouds are soft and expensive, so they are painted at half resolution. Alpha is how much they hide the stars.
    private const int SoftWidth = Width / 2;
    private const int SoftHeight = Height / 2;

    private readonly Vector3[] light = new Vector3[Width * Height];
    private readonly Vector4[] soft = new Vector4[SoftWidth * SoftHeight];

    public Texture Paint()
    {
        PixelMap.ForEach(0, SoftHeight, PaintSoftRow);
        PixelMap.ForEach(0, Height, FillRow);
        IHorizon horizon = venue.Surroundings switch
        {
            Surroundings.City => new Skyline(hour),
            Surroundings.Coast => new Landscape(hour, Landscape.Coast),
            _ => new Landscape(hour, Landscape.Hills),
        };
        horizon.Paint(light, Width, Height);

        var texture = new Texture("sky", Width, Height) { HasMipmaps = false, Repeats = true };
        PixelMap.Fill(texture, (column, row) =>
        {
            var color = Develop(light[(row * Width) + column]);
            // Dither to hide banding in the sky.
            var grain = (Grain.Blobs(column * 1.37f, row * 1.71f) - 0.5f) / 160;
            return Rgba.From(color.X + grain, color.Y + grain, color.Z + grain);
        });
        return texture;
    }

    /// <summary>The same tone curve as the shaders, so that the horizon matches the haze.</summary>
    private static Vector3 Develop(Vector3 light)
    {
        // Removing a little light first makes the darkest values fully black, and the clamp keeps
        // the curve from receiving negatives. A light of 0.1 comes out near 0.375 and a light of 1
        // near 0.84.
        light = Vector3.Max(light - new Vector3(0.004f), Vector3.Zero);
        return light * ((light * 6.2f) + new Vector3(0.5f)) / ((light * ((light * 6.2f) + new Vector3(1.7f))) + new Vector3(0.06f));
    }

    [MethodImpl(Grain.Hot)]
    private void PaintSoftRow(int row)
    {
        for (var column = 0; column < SoftWidth; column++)
        {
            var direction = Panorama.Direction((column + 0.5f) / SoftWidth, (row + 0.5f) / SoftHeight);
            var height = Math.Clamp(direction.Y, 0, 1);
            var towardsSun = Math.Clamp(Vector3.Dot(direction, hour.Sun), 0, 1);
            var color = Vector3.Lerp(hour.Horizon, hour.Zenith, MathF.Pow(height, 0.45f));
            if (hour.HasSun)
            {
                color += hour.SunColor * ((0.35f * MathF.Pow(towardsSun, 12) * (0.35f + MathF.Pow(hour.SunsetGlow, 3))) + (0.9f * MathF.Pow(towardsSun, 180)));
                // The sun's disc: solid within about 0.44 degrees of its centre and gone by 0.63.
                // It is added before the clouds so that they can cover it.
                color += hour.SunColor * (40 * Ease.Smooth(0.99994f, 0.99997f, towardsSun));
                color += new Vector3(0.95f, 0.34f, 0.10f) * (hour.SunsetGlow * 0.75f * SunSide(direction) * MathF.Exp(-height * 4.5f));
            }
            var clouds = 0f;
            if (direction.Y > 0)
            {
                color = AddClouds(color, direction, towardsSun, out clouds);
            }
            soft[(row * SoftWidth) + column] = new Vector4(color * (hour.SunsetGlow < 0.5f && hour.HasSun ? 1.3f : 1), clouds);
        }
    }

    /// <summary>Upscales the sky and adds the stars at full resolution.</summary>
    [MethodImpl(Grain.Hot)]
    private void FillRow(int row)
    {
        // Lines up the pixel centres of the two sizes. The upper limit keeps above at 510 or less,
        // so the row after it still exists.
        var y = Math.Clamp((row / 2f) - 0.25f, 0, SoftHeight - 1.001f);
        var (above, share) = ((int)y, y - (int)y);
        for (var column = 0; column < Width; column++)
        {
            // Adding a whole turn keeps x positive. Column 0 gives 2047.75, which blends soft
            // column 2047 with column 0 and closes the seam.
            var x = (column / 2f) + SoftWidth - 0.25f;
            var (left, right) = ((int)x % SoftWidth, ((int)x + 1) % SoftWidth);
            var sky = Vector4.Lerp(
                Vector4.Lerp(soft[(above * SoftWidth) + left], soft[(above * SoftWidth) + right], x - (int)x),
                Vector4.Lerp(soft[((above + 1) * SoftWidth) + left], soft[((above + 1) * SoftWidth) + right], x - (int)x), share);
            var color = new Vector3(sky.X, sky.Y, sky.Z);
            if (hour.HasStars && row > Height / 2)
            {
                // Only noise peaks above 0.985 become stars, and the cloud cover kept in W dims
                // them.
                color += new Vector3(MathF.Max(0, Grain.Blobs(column * 0.9f, row * 1.7f) - 0.985f) * 9 * (1 - sky.W));
            }
            light[(row * Width) + column] = color;
        }
    }

    private float SunSide(Vector3 direction)
    {
        // Compares compass directions only: 1 towards the sun, 0.25 at right angles after
        // squaring, and 0 opposite it.
        var facing = 0.5f + (0.5f * Vector3.Dot(Vector3.Normalize(direction with { Y = 0 }), Vector3.Normalize(hour.Sun with { Y = 0 })));
        return facing * facing;
    }

    /// <summary>A layer of clouds overhead, lit from the sun's side.</summary>
    [MethodImpl(Grain.Hot)]
    private Vector3 AddClouds(Vector3 color, Vector3 direction, float towardsSun, out float cover)
    {
        // Projects the view onto a flat layer, so clouds crowd together towards the horizon. The
        // added 0.10 keeps the result finite there.
        var flat = new Vector2(direction.X, direction.Z) * 1.15f / (direction.Y + 0.10f);
        var drift = Grain.Cloudy(flat.X * 0.7f, flat.Y * 0.7f, 3);
        float DensityAt(Vector2 at) => Grain.Cloudy(at.X + (drift * 0.5f) + 9, at.Y + (drift * 0.35f) + 4, 6);
        var density = DensityAt(flat);
        // More cloud cover lowers the bar: a cover of 0.5 gives 0.57, so clouds start at a density
        // of 0.55 and are full at 0.74.
        var threshold = 1.07f - hour.CloudCover;
        cover = Ease.Smooth(threshold - 0.02f, threshold + 0.17f, density);
        if (cover <= 0)
        {
            return color;
        }
        var nearer = DensityAt(flat + (new Vector2(hour.Sun.X, hour.Sun.Z) * 0.16f));
        // Cloud that thins towards the sun is brighter, and dense cloud is darker. With 0.05 less
        // density on the sun's side and 0.1 above the threshold, this gives 0.62 + 0.275 - 0.09 =
        // 0.805.
        var lit = Math.Clamp(0.62f + ((density - nearer) * 5.5f) - (0.9f * (density - threshold)), 0, 1);
        var cloud = Vector3.Lerp(hour.CloudDark, hour.CloudLit, lit) + (hour.SunColor * (0.35f * MathF.Pow(towardsSun, 8)));
        var clear = Ease.Smooth(0, 0.13f, direction.Y);
        cloud = Vector3.Lerp(hour.Horizon * 1.05f, cloud, 0.25f + (0.75f * clear));
        return Vector3.Lerp(color, cloud, cover * (0.35f + (0.6f * clear)));
    }
}

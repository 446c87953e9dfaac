/*
 * Paints a ring of box-shaped buildings into the panorama's light buffer, over the sky. Paint
 * works through four depths from far to near, so nearer buildings cover farther ones, and walks
 * round the compass at each depth. It creates one Building at a time and finishes its columns in
 * parallel before moving on. Seeded random numbers shape the buildings, while Luck decides the
 * windows, so the same hour gives the same skyline.
 */
using System.Runtime.CompilerServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Four rows of tall buildings, the far ones deep in haze.</summary>
internal sealed class Skyline(VenueHour hour) : IHorizon
{
    private const float StoreyHeight = 3.6f;

    private readonly Vector3 haze = Vector3.Lerp(hour.Horizon, hour.Haze, 0.5f);

    public void Paint(Vector3[] light, int width, int height)
    {
        for (var depth = 3; depth >= 0; depth--)
        {
            // Every draw shifts the ones after it, including those in Building's constructor, so
            // adding or moving one changes the rest of this row.
            var chance = new Random(40 + depth);
            var heading = 0f;
            while (heading < 360)
            {
                var span = 1.1f + (chance.NextSingle() * 2.9f);
                var distance = 260 + (depth * 330) + chance.Next(160);
                // Multiplying two random numbers favours low values, so towers are rare. The noise
                // then raises and lowers whole districts.
                var tall = (28 + (chance.NextSingle() * chance.NextSingle() * (150 + (30 * depth)))) * (1 + (0.25f * depth))
                    * (0.55f + (0.9f * Grain.Blobs((heading * 0.045f) + (depth * 9), 4)));
                var building = new Building(chance, distance, tall, heading);
                // The right column is excluded, and the limit of 360 keeps the last building
                // inside the picture.
                var (left, right) = ((int)(heading / 360 * width), (int)(MathF.Min(360, heading + span) / 360 * width));
                PixelMap.ForEach(left, right, column => PaintColumn(light, width, height, column, left, right, building));
                heading += span + (chance.Next(4) == 0 ? chance.NextSingle() * 2 : 0);
            }
        }
    }

    [MethodImpl(Grain.Hot)]
    private void PaintColumn(Vector3[] light, int width, int height, int column, int left, int right, Building building)
    {
        var top = Math.Min(height - 1, (int)(Panorama.Row(MathF.Atan2(building.Height, building.Distance)) * height));
        var inset = (right - left) * 0.22f;
        if (building.HasCrown && (column - left < inset || right - column < inset))
        {
            // Lowers the outer 22 percent on each side, which leaves a raised middle.
            top = (int)(top * 0.955f);
        }
        var fog = 1 - MathF.Exp(-building.Distance * 0.00055f);
        var sunlit = MathF.Max(0, Vector3.Dot(-GroundPlan.Outward(building.Heading), hour.Sun));
        var wallLight = (hour.SunColor * ((sunlit * 0.8f) + ((column - left) < (right - left) / 3 ? 0.12f : 0)))
            + (hour.SkyAt(Vector3.UnitY) * 1.1f) + (hour.Horizon * 0.22f);
        for (var row = 0; row <= top; row++)
        {
            // Turns the row back into a height on the wall, counted in storeys, so floors keep
            // their true size at each distance.
            var storeys = MathF.Tan(Panorama.Elevation((row + 0.5f) / height)) * building.Distance / StoreyHeight;
            var storey = (int)MathF.Floor(storeys);
            var window = (column - left) / 3;
            // Each window is three columns wide with the first as its frame. Style 1 leaves out
            // the frames between storeys, which gives unbroken vertical strips of glass.
            var isFrame = (column - left) % 3 == 0 || (building.Style != 1 && storeys - storey < 0.30f);
            var color = building.Wall * wallLight;
            if (!isFrame)
            {
                color = (color * 0.34f) + (hour.Horizon * (building.Style == 1 ? 0.29f : 0.13f));
                var luck = Luck(storey, window, building.Seed);
                // Different bits choose whether a window is lit and how brightly, so the two do
                // not follow each other. About 38 percent are lit under stars and 26 percent
                // otherwise.
                if (hour.Glow > 1 && (luck >> 8 & 1023) / 1023f > (hour.HasStars ? 0.62f : 0.74f))
                {
                    color += new Vector3(1, 0.74f, 0.42f) * ((0.10f + (0.65f * (luck >> 20 & 255) / 255f)) * (hour.HasStars ? 0.8f : 1.1f));
                }
            }
            light[(row * width) + column] = Vector3.Lerp(color, haze, fog);
        }
    }

    /// <summary>
    /// Mixes the position into repeatable bits. Columns run in parallel and a window covers several
    /// pixels, so each must reach the same answer without a shared random sequence.
    /// </summary>
    private static uint Luck(int storey, int window, int seed)
    {
        var bits = (uint)((storey * 7919) + (window * 104729) + (seed * 31));
        return (bits ^ (bits >> 7)) * 2654435761u;
    }

    private sealed class Building
    {
        public Building(Random chance, float distance, float height, float heading)
        {
            (Distance, Height, Heading) = (distance, height, heading);
            var tone = 0.16f + (0.30f * chance.NextSingle());
            Wall = new Vector3(tone, tone * (0.95f + (0.07f * chance.NextSingle())), tone * (0.88f + (0.28f * chance.NextSingle())));
            (Seed, Style) = (chance.Next(9999), chance.Next(3));
            // The second draw happens only above 90, so a change in height can also alter the
            // buildings that follow.
            HasCrown = height > 90 && chance.Next(2) == 0;
        }

        public float Distance { get; }

        public float Height { get; }

        public float Heading { get; }

        public Vector3 Wall { get; }

        public int Seed { get; }

        public int Style { get; }

        public bool HasCrown { get; }
    }
}

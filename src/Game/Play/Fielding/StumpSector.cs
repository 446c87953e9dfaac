namespace Sulvaret.Game;

/// <summary>Directions round a set of stumps, in eighths.</summary>
internal static class StumpSector
{
    /// <summary>
    /// The sector containing an angle, 0 to 7: 0 is straight ahead, 2 is 90 degrees and 6 is -90. Returns -1 for an invalid
    /// angle.
    /// </summary>
    public static int Of(float degrees)
    {
        if (degrees > 180)
        {
            degrees -= 360;
        }
        return degrees is >= -180 and <= 180 ? ((int)MathF.Floor((degrees + 22.5f) / 45) + 8) % 8 : -1;
    }
}

namespace Sulvaret.SoundMaker;

internal static class Chance
{
    public static float Between(this Random random, float low, float high) => low + ((high - low) * random.NextSingle());
}

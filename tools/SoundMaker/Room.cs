namespace Sulvaret.SoundMaker;

/// <summary>
/// The ground answers every sound: first the stands, one after the other, then a dull cloud that dies away. Eight delay lines
/// feed each other, so no tone of their own is left.
/// </summary>
internal sealed class Room
{
    // Samples, without common factors: about 45 to 130 ms.
    private static readonly int[] Lengths = [1987, 2411, 2903, 3301, 3911, 4517, 5101, 5743];

    private readonly float[][] lines = Array.ConvertAll(Lengths, length => new float[length]);
    private readonly Filter[] walls = Array.ConvertAll(Lengths, _ => Filter.LowPass(2600));
    private readonly float[] outputs = new float[Lengths.Length];
    private readonly float[] decays;

    /// <param name="seconds">Until the answer has fallen to a thousandth.</param>
    public Room(float seconds) =>
        decays = Array.ConvertAll(Lengths, length => MathF.Pow(0.001f, length / (seconds * Sound.Rate)));

    public float Next(int at, float sample)
    {
        var sum = 0f;
        for (var i = 0; i < lines.Length; i++)
        {
            outputs[i] = walls[i].Next(lines[i][at % lines[i].Length]) * decays[i];
            sum += outputs[i];
        }
        // Each line hears all the others as much as itself, and nothing gets louder on the way.
        var share = sum * 2 / lines.Length;
        for (var i = 0; i < lines.Length; i++)
        {
            lines[i][at % lines[i].Length] = sample + outputs[i] - share;
        }
        return sum / MathF.Sqrt(lines.Length);
    }
}

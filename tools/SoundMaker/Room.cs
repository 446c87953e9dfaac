namespace Sulvaret.SoundMaker;

/// <summary>
/// The ground's reverb: separate echoes from the stands, then a dull, fading tail. Eight delay lines feed into each
/// other so that none of them rings at its own pitch.
/// </summary>
internal sealed class Room
{
    // In samples, about 45 to 130 ms. The lengths have no common factors.
    private static readonly int[] Lengths = [1987, 2411, 2903, 3301, 3911, 4517, 5101, 5743];

    private readonly float[][] lines = Array.ConvertAll(Lengths, length => new float[length]);
    private readonly Filter[] walls = Array.ConvertAll(Lengths, _ => Filter.LowPass(2600));
    private readonly float[] outputs = new float[Lengths.Length];
    private readonly float[] decays;

    /// <param name="seconds">The time for the reverb to decay by 60 dB.</param>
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
        // Mix every line into all the others without adding energy.
        var share = sum * 2 / lines.Length;
        for (var i = 0; i < lines.Length; i++)
        {
            lines[i][at % lines[i].Length] = sample + outputs[i] - share;
        }
        return sum / MathF.Sqrt(lines.Length);
    }
}

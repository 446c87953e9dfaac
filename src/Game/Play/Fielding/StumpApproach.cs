namespace Sulvaret.Game;

/// <summary>How the bowler or keeper gets into position at the stumps to take a throw.</summary>
/// <param name="Sector">The sector he runs to, in eighths round the stumps: 0 is behind them, 2 to their left, 4 on the pitch.</param>
/// <param name="Steps">How many steps he then takes round the stumps, 0 to 2.</param>
internal readonly record struct StumpApproach(int Sector, int Steps, bool IsMirrored)
{
    private const int Left = 2;
    private const int OnPitch = 4;
    private const int Right = 6;

    /// <summary>To reach the pitch side of the stumps, he runs up beside them and steps round.</summary>
    public static StumpApproach To(int sector) => sector switch
    {
        OnPitch - 1 => new(Left, 1, IsMirrored: false),
        OnPitch => new(Left, 2, IsMirrored: false),
        OnPitch + 1 => new(Right, 1, IsMirrored: true),
        _ => new(sector, 0, IsMirrored: false),
    };

    public T Arrival<T>(T ready, T oneStep, T twoSteps) => Steps switch { 0 => ready, 1 => oneStep, _ => twoSteps };
}

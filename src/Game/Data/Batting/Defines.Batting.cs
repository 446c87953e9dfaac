namespace Sulvaret.Game;

public static partial class Defines
{
    /// <summary>Batsman confidence gained per run.</summary>
    public const float confidencePerRun = 1;

    /// <summary>Batsman confidence gained per ball faced.</summary>
    public const float confidencePerBall = 0.5f;
}

namespace Sulvaret.Game;

/// <summary>
/// The first over that somebody bats and the first that he bowls in his life: the game goes easy on him, and a hand shows him
/// each control once.
/// </summary>
public static class FirstOvers
{
    private const int Length = 6;
    private const string BallsBatted = "FirstBallsBatted";
    private const string BallsBowled = "FirstBallsBowled";
    private const string Learned = "LessonsLearned";
    private const string ShownAgain = "LessonsShownAgain";

    /// <summary>This ball belongs to one of them.</summary>
    public static bool AreOn =>
        World.Current.HasViewer
        && GameManager.Existing is { isComputerOnly: false, IsNets: false } session
        && World.Current.Preferences.GetInt(CounterOf(session)) < Length;

    /// <summary>Whoever only wants to be shown the controls again gets no easier balls for it.</summary>
    public static bool AreEasy => AreOn && World.Current.Preferences.GetInt(ShownAgain) == 0;

    public static void CountBall()
    {
        if (AreOn)
        {
            var counter = CounterOf(GameManager.Instance);
            World.Current.Preferences.SetInt(counter, World.Current.Preferences.GetInt(counter) + 1);
        }
    }

    /// <param name="lesson">Its number, below 32.</param>
    public static bool HasLearned(int lesson) => (World.Current.Preferences.GetInt(Learned) & (1 << lesson)) != 0;

    public static void Learn(int lesson) =>
        World.Current.Preferences.SetInt(Learned, World.Current.Preferences.GetInt(Learned) | (1 << lesson));

    /// <summary>For those who know the game.</summary>
    public static void Skip()
    {
        World.Current.Preferences.SetInt(BallsBatted, Length);
        World.Current.Preferences.SetInt(BallsBowled, Length);
    }

    /// <summary>For those who want to be shown once more.</summary>
    public static void BeginAgain()
    {
        foreach (var key in (ReadOnlySpan<string>)[BallsBatted, BallsBowled, Learned])
        {
            World.Current.Preferences.SetInt(key, 0);
        }
        World.Current.Preferences.SetInt(ShownAgain, 1);
    }

    private static string CounterOf(GameManager session) => session.isUserBatting ? BallsBatted : BallsBowled;
}

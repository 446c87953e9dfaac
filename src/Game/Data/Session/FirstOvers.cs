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

    /// <summary>Somebody is there who may learn something.</summary>
    public static bool IsSomebodyPlaying => World.Current.HasViewer && GameManager.Existing is { isComputerOnly: false };

    /// <summary>This ball belongs to one of them.</summary>
    public static bool AreOn =>
        IsSomebodyPlaying && GameManager.Instance is { IsNets: false } session && Read(CounterOf(session)) < Length;

    /// <summary>Whoever only wants to be shown the controls again gets no easier balls for it.</summary>
    public static bool AreEasy => AreOn && Read(ShownAgain) == 0;

    /// <summary>Balls played so far of the first over of batting or bowling, whichever the player is doing.</summary>
    public static int Balls => Read(CounterOf(GameManager.Instance));

    public static void CountBall()
    {
        if (AreOn)
        {
            var counter = CounterOf(GameManager.Instance);
            Write(counter, Read(counter) + 1);
        }
    }

    /// <param name="lesson">Its number, below 32.</param>
    public static bool HasLearned(int lesson) => (Read(Learned) & (1 << lesson)) != 0;

    public static void Learn(int lesson) => Write(Learned, Read(Learned) | (1 << lesson));

    /// <summary>For those who know the game.</summary>
    public static void Skip()
    {
        Write(BallsBatted, Length);
        Write(BallsBowled, Length);
        Write(Learned, -1);
        TutorialProgress.FinishAll();
    }

    /// <summary>For those who want to be shown once more.</summary>
    public static void BeginAgain()
    {
        foreach (var key in (ReadOnlySpan<string>)[BallsBatted, BallsBowled, Learned])
        {
            Write(key, 0);
        }
        Write(ShownAgain, 1);
        TutorialProgress.ResetAll();
    }

    private static string CounterOf(GameManager session) => session.isUserBatting ? BallsBatted : BallsBowled;

    private static int Read(string key) => World.Current.Preferences.GetInt(LocalPlayers.OwnKey(key));

    private static void Write(string key, int value) => World.Current.Preferences.SetInt(LocalPlayers.OwnKey(key), value);
}

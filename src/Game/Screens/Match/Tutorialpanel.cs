using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// A first-time hint of a few cards, one before each of the first balls. A press anywhere says that the player is ready; after
/// the last card the hint counts as read.
/// </summary>
public sealed class Tutorialpanel : Component, IScreen, IBackReceiver
{
    private const int Finished = -2;
    private const int NeverShown = -1;
    private const string SequenceTag = "Hint";

    /// <summary>Seconds after the start of a ball until the screen has come to rest.</summary>
    private const float SettlingTime = 0.3f;

    private static readonly WorldLocal<bool> InProgress = new();

    /// <summary>The ball before which a card was read last; the next one waits for the next ball.</summary>
    private static readonly WorldLocal<string> ReadBefore = new();

    /// <summary>The preference that remembers how far the player has read.</summary>
    public string tutorialID = "";

    [Child("Steps")]
    private readonly SceneObject steps = null!;

    private SceneObject[] subTutorials = [];
    private int currentTutorial = NeverShown;

    /// <summary>Some hint is on the screen.</summary>
    public static bool isTutorialInProgress
    {
        get => InProgress.Value;
        private set => InProgress.Value = value;
    }

    /// <summary>Stops the match for a hint until it has been read, unless it was read before or nobody looks.</summary>
    /// <param name="id">The preference that remembers it.</param>
    public static void TryShow(string id, string layout)
    {
        if (World.Current.HasViewer && !IsRead(id) && ReadBefore.Value != NextBall)
        {
            // A ball may start more than once.
            World.Current.Sequences.Stop(SequenceTag);
            World.Current.Sequences.After(SettlingTime, () => Show(id, layout), SequenceTag);
        }
    }

    /// <summary>For those who know the game.</summary>
    public static void MarkAllRead()
    {
        foreach (var id in (ReadOnlySpan<string>)[
            "Tutorial_Bowling", BatsmanController.TUT_CLASSICSWIPE, BatsmanController.TUT_LEGACYSWIPE, BatsmanController.TUT_PROJOYSTICK,
            BatsmanController.TUT_JOYSTICK])
        {
            World.Current.Preferences.SetInt(id, Finished);
        }
    }

    private static string NextBall => GamePlayController.Existing?.m_MatchInfo is { } info
        ? $"{info.currentInningsIndex}.{info.CurrentInnings.TeamBallsFaced}"
        : "nets";

    private static bool IsRead(string id) => World.Current.Preferences.GetInt(id, NeverShown) == Finished;

    // A wipe may have begun meanwhile; the next start of a ball tries again.
    private static void Show(string id, string screen)
    {
        if (GamePlayController.Existing?.m_UIInGameHUD?.m_MainPanelHUD is { IsActiveInHierarchy: true } && ReadBefore.Value != NextBall)
        {
            ShowOnce(id, screen);
        }
    }

    /// <summary>Opens a hint unless it was read before or one is open.</summary>
    public static void ShowOnce(string id, string screen, Action? whenRead = null)
    {
        if (!isTutorialInProgress && !IsRead(id))
        {
            World.Current.Interface.Screens.Open(screen, id, _ => whenRead?.Invoke());
        }
    }

    /// <summary>The card has been read: the bowler may run in.</summary>
    private void Finish()
    {
        isTutorialInProgress = false;
        ReadBefore.Value = NextBall;
        Remember(currentTutorial + 1 < subTutorials.Length ? currentTutorial : Finished);
        World.Interface.Screens.Close(this);
        Object.Destroy();
        GamePlayController.Existing?.m_BowlerController.BowlAtOnce();
    }

    bool IBackReceiver.OnBackKey()
    {
        Finish();
        return true;
    }

    protected override void OnCreated()
    {
        subTutorials = [.. steps.Transform.Children.Select(static child => child.Object)];
        foreach (var button in Object.GetComponentsBelow<Button>())
        {
            button.Clicked += Finish;
        }
    }

    void IScreen.OnOpened(object? argument)
    {
        tutorialID = (string)argument!;
        isTutorialInProgress = true;
        currentTutorial = Math.Clamp(World.Preferences.GetInt(tutorialID, NeverShown) + 1, 0, subTutorials.Length - 1);
        subTutorials[currentTutorial].SetActive(true);
    }

    // The match may be left while a hint is on the screen.
    protected override void OnDestroyed() => isTutorialInProgress = false;

    private void Remember(int step) => World.Preferences.SetInt(tutorialID, step);
}

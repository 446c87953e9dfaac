using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// A first-time hint in steps, shown one at a time over everything else. A press anywhere leads to the next; after the last
/// the hint counts as read and removes itself.
/// </summary>
public sealed class Tutorialpanel : Component, IScreen, IBackReceiver
{
    private const int Finished = -2;
    private const int NeverShown = -1;
    private const string SequenceTag = "Hint";

    /// <summary>Seconds after the start of a ball until the screen has come to rest.</summary>
    private const float SettlingTime = 0.3f;

    private static readonly WorldLocal<bool> InProgress = new();

    /// <summary>The preference that remembers how far the player has read.</summary>
    public string tutorialID = "";

    [Child("Steps")]
    private readonly SceneObject steps = null!;

    private SceneObject[] subTutorials = [];
    private int currentTutorial = NeverShown;

    public event Action? OnTutorialEnded;

    public event Action? OnSubTutorialEnded;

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
        if (World.Current.HasViewer && !IsRead(id))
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

    private static bool IsRead(string id) => World.Current.Preferences.GetInt(id, NeverShown) == Finished;

    // A wipe may have begun meanwhile; the next start of a ball tries again.
    private static void Show(string id, string screen)
    {
        if (GamePlayController.Existing?.m_UIInGameHUD?.m_MainPanelHUD is { IsActiveInHierarchy: true })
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

    public void RegisterTutorialEndListener(Action listener) => OnTutorialEnded += listener;

    public void UnRegisterTutorialEndListener(Action listener) => OnTutorialEnded -= listener;

    public void SetID(string id) => tutorialID = id;

    public void CycleNextSubtutorial()
    {
        DisableAllSubTutorial();
        currentTutorial++;
        OnSubTutorialEnded?.Invoke();
        isTutorialInProgress = currentTutorial < subTutorials.Length;
        if (isTutorialInProgress)
        {
            subTutorials[currentTutorial].SetActive(true);
            Remember(currentTutorial);
            return;
        }
        Remember(Finished);
        OnTutorialEnded?.Invoke();
        GamePlayController.Existing?.m_BowlerController.WaitForPlayer();
        World.Interface.Screens.Close(this);
        Object.Destroy();
    }

    public void DisableAllSubTutorial()
    {
        foreach (var step in subTutorials)
        {
            step.SetActive(false);
        }
    }

    bool IBackReceiver.OnBackKey()
    {
        CycleNextSubtutorial();
        return true;
    }

    protected override void OnCreated()
    {
        subTutorials = [.. steps.Transform.Children.Select(static child => child.Object)];
        foreach (var button in Object.GetComponentsBelow<Button>())
        {
            button.Clicked += CycleNextSubtutorial;
        }
    }

    void IScreen.OnOpened(object? argument)
    {
        SetID((string)argument!);
        CycleNextSubtutorial();
    }

    // The match may be left while a hint is on the screen.
    protected override void OnDestroyed() => isTutorialInProgress = false;

    private void Remember(int step) => World.Preferences.SetInt(tutorialID, step);
}

namespace Sulvaret.Game;

public sealed partial class GameManager
{
    // Scenes report progress from 0 to 1, but the bar is full at 0.9; the rest is scene activation.
    private const float ProgressWhenLoaded = 0.9f;

    // Painting and lighting a ground takes most of the time.
    private const float VenueShare = 0.7f;

    public UILoadingScreen? m_UILoadingScreen;

    public UILoadingScreen? UILoadingScreen => m_UILoadingScreen;

    /// <summary>True while a scene is loading.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>Starts loading a scene and returns at once. Ignored if a load is already running.</summary>
    public void LoadLevelAsync(Defines.SceneID sceneID, bool bIsLoginToMainMenu = false)
    {
        if (IsLoading)
        {
            return;
        }
        if (sceneID == Defines.SceneID.GAMEPLAY && FindIncompleteTeam() is { } team)
        {
            showToastOnUiThread($"{team.DisplayName} HAVE FEWER THAN {Defines.MAX_PLAYERS_SQUAD} PLAYERS.");
            return;
        }
        IsLoading = true;
        World.EngineSequences.Start(LoadOrReturn(sceneID));
    }

    /// <summary>The loading screen, created hidden if it doesn't exist yet.</summary>
    public UILoadingScreen GetUILoadingScreen() => m_UILoadingScreen ??= World.Interface.Screens.Get<UILoadingScreen>("Loading");

    public void ShowLoadingScreen() => GetUILoadingScreen().SetActiveLoadingScreen();

    /// <summary>A team in the coming match that has fewer than eleven players, or null.</summary>
    private TeamInfo? FindIncompleteTeam()
    {
        var squads = new PlayerDataBase();
        foreach (var id in (ReadOnlySpan<int>)[userTeam, opponentTeam])
        {
            if (GetTeamInfo(id) is { } team && squads.LoadPlayerDetails(id).Count < Defines.MAX_PLAYERS_SQUAD)
            {
                return team;
            }
        }
        return null;
    }

    /// <summary>Loads a scene, falling back to the main menu if that fails.</summary>
    private IEnumerator<Wait> LoadOrReturn(Defines.SceneID sceneID)
    {
        var load = World.EngineSequences.Start(OnLoadLevelAsync(sceneID));
        yield return Wait.For(load);
        if (load.HasFailed)
        {
            yield return Wait.For(World.EngineSequences.Start(OnLoadLevelAsync(Defines.SceneID.MAIN_MENU)));
            showToastOnUiThread("THAT FAILED TO LOAD, SO YOU'RE BACK AT THE MAIN MENU.");
        }
        m_UILoadingScreen?.Remove();
        m_UILoadingScreen = null;
        IsLoading = false;
    }

    /// <summary>Aborts the whole load if one of its scenes failed.</summary>
    private static void Check(SequenceHandle scene)
    {
        if (scene.HasFailed)
        {
            throw new InvalidOperationException("A scene could not be built.");
        }
    }

    private IEnumerator<Wait> OnLoadLevelAsync(Defines.SceneID sceneID)
    {
        ShowLoadingScreen();
        if (sceneID != Defines.SceneID.GAMEPLAY)
        {
            // Reset the time scale, or a match left while paused would freeze the next scene or pass on its own speed.
            timeScale = 1;
            SetTimeScale(1);
        }
        if (sceneID is Defines.SceneID.GAMEPLAY or Defines.SceneID.NETS)
        {
            if (sceneID == Defines.SceneID.GAMEPLAY)
            {
                m_UILoadingScreen!.ShowMatch(GetTeamInfo(userTeam)!, GetTeamInfo(opponentTeam)!, Venue.Current);
            }
            var isNight = matchSettings is { stadiumMode: not 0 };
            var venue = World.Scenes.LoadInSteps(
                Venue.Current.SceneAt(isNight), isAddition: false, progress => ShowProgress(progress * VenueShare));
            yield return Wait.For(venue);
            Check(venue);
            var match = World.Scenes.LoadInSteps(
                Defines.SceneNames[(int)sceneID], isAddition: true, progress => ShowProgress(VenueShare + (progress * (1 - VenueShare))));
            yield return Wait.For(match);
            Check(match);

            var isReady = false;
            GamePlayController.Instance.OnStadiumLoaded(() => isReady = true);
            yield return Wait.Until(() => isReady);
            ReneVerseAds.RequestIfActivated(World);
            SoundManager.Instance.StopMainMenuSound();
            if (sceneID == Defines.SceneID.GAMEPLAY)
            {
                // Start the crowd again: the first request came while the menu music was still playing.
                SoundManager.Instance.PlaySoundOfCrowd();
            }
        }
        else
        {
            var place = World.Scenes.LoadInSteps(
                Defines.SceneNames[(int)sceneID],
                isAddition: false,
                progress => m_UILoadingScreen?.SetProgressionOfLoading(progress * ProgressWhenLoaded, ""));
            yield return Wait.For(place);
            Check(place);
            yield return Wait.Step;
        }

        void ShowProgress(float progress) => m_UILoadingScreen?.SetProgressionForGamePlayScene(progress * ProgressWhenLoaded);
    }
}

using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game;

/// <summary>
/// The root of everything drawn over a match: it finds the panels for the other screens and answers the head-up
/// display's own buttons and the back key.
/// </summary>
public sealed partial class UIInGameHUD : Component, ITickable
{
    public SceneObject m_InGameScreens = null!;
    public SceneObject m_MainPanelHUD = null!;
    public SceneObject m_TimingMeter = null!;
    public SceneObject m_PauseButton = null!;
    public SceneObject m_SixDistanceBar = null!;
    public SceneObject m_PanelPause = null!;

    /// <summary>The difficulty row in use, for the debug view.</summary>
    public string DifficultyData = "";

    public bool isEnabled => Enabled;

    public void Tick() => throw new NotImplementedException();

    /// <summary>Part of every delivery's reset; the display itself keeps nothing per delivery.</summary>
    public void Reset()
    {
    }

    public void setPauseButtonEnabled(bool value) => throw new NotImplementedException();

    public void OnPause() => throw new NotImplementedException();

    public void OnBack() => throw new NotImplementedException();

    public void skipReplay() => throw new NotImplementedException();

    public void enableReplaySkipButton(bool enable) => throw new NotImplementedException();

    public void UpdateSixDistanceIncrementally(int metres) => throw new NotImplementedException();

    public bool IsShowPauseScreen() => throw new NotImplementedException();

    public bool IsHidePauseScreen() => throw new NotImplementedException();

    public void AddTriggerEvents(Button? button)
    {
    }
}

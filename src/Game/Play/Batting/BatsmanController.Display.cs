namespace Sulvaret.Game;

// What the batting controls show, and the insets.
public partial class BatsmanController
{
    public SceneObject? m_BowlerMiniScreen;
    public SceneObject? m_RunningMarks;

    /// <summary>The kind of shot the player last chose, kept until it is changed. Null before the first choice.</summary>
    private ShotType? chosenShot;

    /// <summary>The on-screen batting controls; null if the match has no HUD.</summary>
    public BattingControls? Display => field ??= GamePlayController.Instance.m_ControlPanel?.FindChild("BattingControls")?.GetComponent<BattingControls>();

    /// <summary>The kind of shot that is selected in the pro schemes; null if there is none yet.</summary>
    internal ShotType? ChosenShot => chosenShot ?? (GameManager.currentControlType == ControlType.PRO_JOYSTICK ? ShotType.Stroke : null);

    /// <summary>The footwork that the player has selected for this ball's swipe; null if none.</summary>
    internal ProShotType? ChosenFootwork { get; private set; }

    private void BindDisplay()
    {
        if (GamePlayController.Instance.m_ControlPanel is not { } panel)
        {
            return;
        }
        if (!IsNets)
        {
            m_BowlerMiniScreen = panel.FindChild("Bowler_MiniScreen");
        }
        m_RunningMarks = panel.FindChild("BattingControls/RBW");
        m_RunningMarks?.SetActive(false);
        SetBowlerMiniScreenActive(false);
    }

    /// <summary>Prepares the next ball's shot for the scheme that the player has chosen.</summary>
    public void setBattingControls()
    {
        if (!IsPlayerBatting)
        {
            return;
        }
        var scheme = GameManager.currentControlType;
        m_CurrentShotType = (scheme is ControlType.PRO_JOYSTICK or ControlType.LEGACY_SWIPE ? ChosenShot : null) ?? ShotType.Defensive;
        isLofOn = scheme == ControlType.CLASSIC_SWIPE && chosenShot == ShotType.Loft;
        ChosenFootwork = null;
    }

    public void SetBowlerMiniScreenActive(bool bActive)
    {
        if (!IsNets)
        {
            m_BowlerMiniScreen?.SetActive(bActive && !IsReplay);
        }
    }

    /// <summary>Toggles the player's look round the field before the ball.</summary>
    public void onCheckFieldButtonClick() =>
        GamePlayController.Instance.setCheckField(!GamePlayController.Instance.checkFieldEnabled);
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A list of the player's men with an OK button. One row at a time is chosen.</summary>
public abstract class AbstractPlayerSelection : Component, IScreen
{
    protected const int PlayersInSuperOver = 4;

    [Child("Frame/ScrollRectGroup/Content_Panel")]
    protected readonly SceneObject rowsPanel = null!;

    [Child("Frame/TextSelectionInfo")]
    protected readonly Text m_SelectionInfoText = null!;

    [Child("Btn_Ok")]
    private readonly Button m_OkButton = null!;

    private Button? m_LastSelectedButtonRow;

    /// <summary>The chosen player, -1 for none.</summary>
    protected int m_CurrentSelectedPlayerID { get; private set; } = -1;

    protected static GameManager Session => GameManager.Instance;

    protected static GamePlayController Match => GamePlayController.Instance;

    protected static bool IsSuperOver => Session.GameMode == Defines.GameMode.SUPER_OVER;

    void IScreen.OnOpened(object? argument)
    {
        Match.m_BowlerController.HideHUDControls();
        Match.m_BatsmanController.HideHUDControls();
        Match.Display.HasStrip = false;
        Match.fieldingArrangement.Object.SetActive(false);
        Match.Display.CanPause = false;
        Match.Display.SixDistance = 0;
        Prepare();
        InitializePlayerDetails();
        ForgetChoice();
    }

    protected override void OnCreated() => m_OkButton.Clicked += OnButtonClick;

    protected abstract void Prepare();

    protected abstract void InitializePlayerDetails();

    /// <summary>The choice holds; the match goes on.</summary>
    protected abstract void Confirm(int playerID);

    protected void Bind(Button row, int playerID, bool canBeChosen)
    {
        row.RemoveListeners();
        row.Clicked += () => OnSelectionRowClick(row, playerID);
        row.IsChosen = false;
        row.Interactable = canBeChosen;
    }

    protected void ShakeHint() => World.Interface.Motion.Shake(m_SelectionInfoText.GetComponent<Element>()!);

    private void OnSelectionRowClick(Button row, int playerID)
    {
        if (m_LastSelectedButtonRow is { } last)
        {
            last.IsChosen = false;
            last.Interactable = true;
        }
        m_CurrentSelectedPlayerID = playerID;
        row.IsChosen = true;
        row.Interactable = false;
        m_LastSelectedButtonRow = row;
        World.Interface.Focus = m_OkButton;
    }

    private void OnButtonClick()
    {
        if (m_CurrentSelectedPlayerID < 0)
        {
            ShakeHint();
            ForgetChoice();
            SoundManager.Instance.PlayRefusal();
            return;
        }
        var chosen = m_CurrentSelectedPlayerID;
        ForgetChoice();
        Confirm(chosen);
    }

    private void ForgetChoice()
    {
        m_LastSelectedButtonRow = null;
        m_CurrentSelectedPlayerID = -1;
        // Back to the list: there is nothing to confirm.
        World.Interface.Focus = null;
    }
}

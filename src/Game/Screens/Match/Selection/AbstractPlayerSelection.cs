using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A list of the user's players. Selecting one confirms the choice and continues the match.</summary>
public abstract class AbstractPlayerSelection : Component, IScreen
{
    protected const int PlayersInSuperOver = 4;

    [Child("Frame/ScrollRectGroup/Content_Panel")]
    protected readonly SceneObject rowsPanel = null!;

    [Child("Frame/TextSelectionInfo")]
    protected readonly Text m_SelectionInfoText = null!;

    [Child("Btn_Ok")]
    private readonly Button m_OkButton = null!;

    protected static GameManager Session => GameManager.Instance;

    protected static GamePlayController Match => GamePlayController.Instance;

    protected static bool IsSuperOver => Session.GameMode == Defines.GameMode.SUPER_OVER;

    void IScreen.OnOpened(object? argument)
    {
        Match.m_BowlerController.HideHUDControls();
        Match.Display.HasStrip = false;
        Match.fieldingArrangement.Object.SetActive(false);
        Match.Display.CanPause = false;
        Match.Display.SixDistance = 0;
        Prepare();
        InitializePlayerDetails();
        OfferProposal();
    }

    protected override void OnCreated() => m_OkButton.Clicked += () => Proposal?.Invoke();

    /// <summary>The default choice, made by the OK button. Null hides the button.</summary>
    protected virtual Action? Proposal => null;

    protected void OfferProposal()
    {
        m_OkButton.Object.SetActive(Proposal is not null);
        World.Interface.Focus = Proposal is null ? null : m_OkButton;
    }

    protected abstract void Prepare();

    protected abstract void InitializePlayerDetails();

    /// <summary>Applies the player's choice and continues the match.</summary>
    protected abstract void Confirm(int playerID);

    protected void Bind(Button row, int playerID, bool canBeChosen)
    {
        row.RemoveListeners();
        row.Clicked += () => Confirm(playerID);
        row.Interactable = canBeChosen;
    }

    protected void ShakeHint() => World.Interface.Motion.Shake(m_SelectionInfoText.GetComponent<Element>()!);
}

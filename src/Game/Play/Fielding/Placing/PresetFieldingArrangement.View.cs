namespace Sulvaret.Game;

/// <summary>Manual field setting: what the player sees and changes while the match is paused, and confirming or cancelling it.</summary>
public sealed partial class PresetFieldingArrangement
{
    /// <summary>How many fields of each mode the player can choose from; the rest are the computer captain's variations.</summary>
    private const int kMaxFildindType = FieldTable.NamedPresets;

    private (int Mode, int Type, int Category, FielderController.FielderType[] Places) fieldBefore;

    /// <summary>The modes available in this phase of the innings.</summary>
    public IReadOnlyList<string> OfferedModes => IsTest ? TestModeLabels : ModeLabels[..Math.Max(1, CalculatePowerPlay())];

    public IReadOnlyList<string> OfferedTypes => Table.NamesOf(m_iFieldingMode);

    /// <summary>A fielding position as shown in the field-setting view.</summary>
    public Vector3 PlaceInView(int place) => Mirrored(Table.Rows[Math.Max(0, place)].ui_position, SideOfStriker);

    public void RememberField() => fieldBefore = (m_iFieldingMode, m_iFieldingType, iCurrentFieldingCategary, [.. fielderType]);

    public void SetFieldingMode(int mode)
    {
        if (!IsTest && CalculatePowerPlay() == 1)
        {
            GameManager.Instance.showToastOnUiThread("YOU CAN'T CHANGE FIELD MODE DURING POWERPLAY");
            return;
        }
        ShowPreset(0, mode);
    }

    public void SetFieldingType(int type) => ShowPreset(type, m_iFieldingMode);

    /// <summary>Confirms the field shown. A hand-set field is saved position by position.</summary>
    public void OnOkButtonClick()
    {
        KeepField(m_iFieldingMode, m_iFieldingType);
        var isHandSet = iCurrentFieldingCategary == (int)FieldingMode.kManualFielding;
        if (Cup is { data: not null } cup)
        {
            // A preset clears the stored field too, or that field would return in the cup's next match.
            cup.ClearOlderPosition();
            foreach (var place in isHandSet ? fielderType : [])
            {
                cup.SetFieldingPosOnFieled((int)place);
            }
            cup.saveData();
        }
        else if (isHandSet)
        {
            for (var slot = 0; slot < fielderType.Length; slot++)
            {
                World.Preferences.SetInt(LocalPlayers.OwnKey(m_sPlayerPref + slot), (int)fielderType[slot]);
            }
        }
    }

    /// <summary>Cancels the changes and puts every fielder back.</summary>
    public void OnBackButtonClick()
    {
        (m_iFieldingMode, m_iFieldingType, iCurrentFieldingCategary) = (fieldBefore.Mode, fieldBefore.Type, fieldBefore.Category);
        for (var slot = 0; slot < m_Fielders.Length; slot++)
        {
            Place(slot, Table.Rows[(int)fieldBefore.Places[slot]], SideOfStriker);
        }
        ShowFieldName();
    }

    private void ShowPreset(int type, int mode)
    {
        iCurrentFieldingCategary = (int)FieldingMode.kPresetFielding;
        SetFieldingArrangementOnGroundAndUi(type, mode, isAIPlay: false, bSetAccourdingToHand: true);
    }
}

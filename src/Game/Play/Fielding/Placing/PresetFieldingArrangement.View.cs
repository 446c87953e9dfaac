namespace Sulvaret.Game;

/// <summary>The player sets his own field: what he sees and changes while the match stands still, and how it ends.</summary>
public sealed partial class PresetFieldingArrangement
{
    /// <summary>How many fields of each mode the player can choose from; the rest are the computer captain's variations.</summary>
    private const int kMaxFildindType = FieldTable.NamedPresets;

    private (int Mode, int Type, int Category, FielderController.FielderType[] Places) fieldBefore;

    /// <summary>What the phase of the innings lets him choose.</summary>
    public IReadOnlyList<string> OfferedModes => IsTest ? TestModeLabels : ModeLabels[..Math.Max(1, CalculatePowerPlay())];

    public IReadOnlyList<string> OfferedTypes => Table.NamesOf(m_iFieldingMode);

    /// <summary>A place of the table as the field-setting view shows it.</summary>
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

    /// <summary>The innings goes on with the field that he sees; men placed by hand are remembered one by one.</summary>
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

    /// <summary>Everybody goes back to where he was.</summary>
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

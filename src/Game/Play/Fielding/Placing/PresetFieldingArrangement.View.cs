namespace Sulvaret.Game;

/// <summary>The player sets his own field: what he sees and changes while the match stands still, and how it ends.</summary>
public sealed partial class PresetFieldingArrangement
{
    /// <summary>Fields of a mode that are told apart by name; the others are variations.</summary>
    private const int kMaxFildindType = 6;

    private (int Mode, int Type, int Category, FielderController.FielderType[] Places) fieldBefore;

    /// <summary>What the phase of the innings lets him choose.</summary>
    public IReadOnlyList<string> OfferedModes => ModeLabels[..(IsTest ? ModeLabels.Length : Math.Max(1, CalculatePowerPlay()))];

    public IReadOnlyList<string> OfferedTypes =>
        [.. Enumerable.Range(0, kMaxFildindType).Select(type => FieldDescription.Of(Table.PresetOf(type, m_iFieldingMode)))];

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
        if (iCurrentFieldingCategary != (int)FieldingMode.kManualFielding)
        {
            return;
        }
        if (Cup is { data: not null } cup)
        {
            cup.ClearOlderPosition();
            foreach (var place in fielderType)
            {
                cup.SetFieldingPosOnFieled((int)place);
            }
            cup.saveData();
        }
        else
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

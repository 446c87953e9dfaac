namespace Sulvaret.Game;

/// <summary>The small map of the field on the match screen, whose button opens the field-setting view.</summary>
public sealed partial class FieldingArrangement : Component, ITickable
{
    public bool isEnabled => Object.IsActiveInHierarchy;

    /// <summary>The field's name as the map shows it.</summary>
    public string FieldName { get; set; } = "";

    public void Tick()
    {
    }

    public void OnStadiumLoaded()
    {
    }
}

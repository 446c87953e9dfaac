namespace Sulvaret.Game;

/// <summary>The small map of the field on the match screen.</summary>
public sealed class FieldingArrangement : Component
{
    /// <summary>The field's name as the map shows it.</summary>
    public string FieldName { get; set; } = "";
}

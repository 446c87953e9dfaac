using System.Text.Json;
using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>A fielding position for a right-handed striker, and the presets that use it.</summary>
public sealed record FieldingArrangementData
{
    public string id { get; init; } = "";

    /// <summary>The position's <see cref="FielderController.FielderType"/>, which is also its row number.</summary>
    public int index { get; init; }

    /// <summary>The position against pace, in metres from the middle.</summary>
    public Vector3Type _position { get; init; } = new();

    public Vector3Type _spinnerPosition { get; init; } = new();

    /// <summary>The position in the field-setting view, where fielders are drawn larger.</summary>
    public Vector3Type _ui_position { get; init; } = new();

    /// <summary>"Attacking1" to "Attacking37", "Normal1" to "Normal35" and "Defend1" to "Defend34": 1 if that preset has a fielder here.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement> Presets { get; init; } = [];

    public Vector3 position => _position.value;

    public Vector3 positionForSpinner => _spinnerPosition.value;

    public Vector3 ui_position => _ui_position.value;
}

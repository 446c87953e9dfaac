using System.Text.Json;
using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>A place in the field, for a right-handed striker, with the presets that put a man there.</summary>
public sealed record FieldingArrangementData
{
    public string id { get; init; } = "";

    /// <summary>Its <see cref="FielderController.FielderType"/>, which is its row as well.</summary>
    public int index { get; init; }

    /// <summary>Against pace, metres from the middle.</summary>
    public Vector3Type _position { get; init; } = new();

    public Vector3Type _spinnerPosition { get; init; } = new();

    /// <summary>In the field-setting view, where men are drawn larger.</summary>
    public Vector3Type _ui_position { get; init; } = new();

    /// <summary>"Attacking1" to "Attacking37", "Normal1" to "Normal35" and "Defend1" to "Defend34": 1 where the preset has a man here.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement> Presets { get; init; } = [];

    public Vector3 position => _position.value;

    public Vector3 positionForSpinner => _spinnerPosition.value;

    public Vector3 ui_position => _ui_position.value;
}

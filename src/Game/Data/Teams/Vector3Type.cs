using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>A vector as written in the data files.</summary>
public sealed record Vector3Type
{
    public float x { get; init; }

    public float y { get; init; }

    public float z { get; init; }

    [JsonIgnore]
    public Vector3 value => new(x, y, z);
}

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public IReadOnlyDictionary<string, IReadOnlyList<Vector2DType>> m_JerseyTextUVMapping { get; } = ReadLetters("Data/JerseyTextUVMapping");

    public IReadOnlyDictionary<string, IReadOnlyList<Vector2DType>> m_StumpsUVMapping { get; } = ReadLetters("Data/StumpsUVMapping");

    public IReadOnlyDictionary<string, Vector2[]> m_PeopleUVMapping { get; } =
        ReadLetters("Data/PeopleUVMaps").ToDictionary(entry => entry.Key, entry => ConvertToVector2D(entry.Value));

    public IReadOnlyList<Vector2DType> GetJerseyTextUVMapping(string letter) => m_JerseyTextUVMapping[letter];

    public IReadOnlyList<Vector2DType> GetStumpsUVMapping(string letter) => m_StumpsUVMapping[letter];

    public Vector2[] GetPeopleUVMapping(string letter) => m_PeopleUVMapping[letter];

    public static Vector2[] ConvertToVector2D(IReadOnlyList<Vector2DType> uv) => [.. uv.Select(point => new Vector2(point.x, point.y))];

    private static Dictionary<string, IReadOnlyList<Vector2DType>> ReadLetters(string path) =>
        Read<UVMapping>(path).ToDictionary(entry => entry.letter, entry => entry._uv);

    public sealed record UVMapping
    {
        [JsonPropertyName("L")]
        public string letter { get; init; } = "";

        [JsonPropertyName("UV")]
        public IReadOnlyList<Vector2DType> _uv { get; init; } = [];
    }

    public sealed record Vector2DType
    {
        [JsonPropertyName("x")]
        public float x { get; init; }

        [JsonPropertyName("y")]
        public float y { get; init; }
    }
}

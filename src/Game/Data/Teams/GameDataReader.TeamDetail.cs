using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public sealed record TeamDetail
    {
        [JsonPropertyName("ID")]
        public string id { get; init; } = "";

        [JsonPropertyName("Name")]
        public string Name { get; init; } = "";

        [JsonPropertyName("Abv")]
        public string Abv { get; init; } = "";

        [JsonPropertyName("Position")]
        public Vector3Type _position { get; init; } = new();

        [JsonPropertyName("Attacking1")]
        public int Attacking1 { get; init; }

        [JsonPropertyName("Attacking2")]
        public int Attacking2 { get; init; }

        [JsonPropertyName("Attacking3")]
        public int Attacking3 { get; init; }

        [JsonPropertyName("Attacking4")]
        public int Attacking4 { get; init; }

        [JsonPropertyName("Attacking5")]
        public int Attacking5 { get; init; }

        [JsonPropertyName("Normal1")]
        public int Normal1 { get; init; }

        [JsonPropertyName("Normal2")]
        public int Normal2 { get; init; }

        [JsonPropertyName("Normal3")]
        public int Normal3 { get; init; }

        [JsonPropertyName("Normal4")]
        public int Normal4 { get; init; }

        [JsonPropertyName("Normal5")]
        public int Normal5 { get; init; }

        [JsonPropertyName("Defend1")]
        public int Defend1 { get; init; }

        [JsonPropertyName("Defend2")]
        public int Defend2 { get; init; }

        [JsonPropertyName("Defend3")]
        public int Defend3 { get; init; }

        [JsonPropertyName("Defend4")]
        public int Defend4 { get; init; }

        [JsonPropertyName("Defend5")]
        public int Defend5 { get; init; }

        public Vector3 position => _position.value;
    }
}

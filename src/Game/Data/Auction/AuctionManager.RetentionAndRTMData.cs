using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>A club's players from last season, by ID.</summary>
    public sealed class RetentionAndRTMData
    {
        [JsonPropertyName("Team ID")]
        public int teamId { get; init; }

        [JsonPropertyName("retained")]
        public List<int> playersRetained { get; init; } = [];

        [JsonPropertyName("mayretain")]
        public List<int> playerMayRetain { get; init; } = [];

        [JsonPropertyName("mayRTM")]
        public List<int> playersMayGetRtm { get; init; } = [];
    }
}

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class EconomyHandler
{
    /// <summary>The saved balances.</summary>
    public sealed class EconomyPrefs
    {
        public static readonly SavedRecord<EconomyPrefs> Record = new(RecordScope.Player)
        {
            IsSound = static wallet => wallet is { Coins: >= 0, Tickets: >= 0, XP: >= 0, CurrentLevel: >= 0 and < 1000 },
        };

        public int Coins;
        /// <summary>The level before the last XP change.</summary>
        public int PreviousLevel;
        public int CurrentLevel;
        public int XP;
        public int Tickets;
    }

    /// <summary>One level; its number is also its row index.</summary>
    public sealed class GameEconomyData
    {
        [JsonPropertyName("Level")]
        public int LevelID { get; init; }

        /// <summary>The XP at which the level starts.</summary>
        [JsonPropertyName("XP")]
        public int XPRequired { get; init; }

        [JsonPropertyName("ModeToUnlock")]
        public IReadOnlyList<UITournament.TournamentTag> ModesToUnlock { get; init; } = [];

        /// <summary>Awarded on advancing from this level to the next.</summary>
        [JsonPropertyName("Reward")]
        public IReadOnlyList<string> RewardsSKU { get; init; } = [];
    }

    /// <summary>What it costs to enter a tournament.</summary>
    public sealed class TournamentEconomyData
    {
        [JsonPropertyName("Mode")]
        public string ModeName { get; init; } = "";

        /// <summary>A <see cref="Defines.TournamentType"/>.</summary>
        [JsonPropertyName("ID")]
        public int ID { get; init; }

        [JsonPropertyName("TicketsReq")]
        public int TicketsReq { get; init; }
    }
}

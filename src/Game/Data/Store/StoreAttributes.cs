using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>A product's effect: kit bonuses in thousandths, up to 100, or a coin pack's price and contents.</summary>
public sealed record StoreAttributes
{
    [JsonPropertyName("P")]
    public int ShotPower { get; init; }

    [JsonPropertyName("C")]
    public int BatCollision { get; init; }

    [JsonPropertyName("T")]
    public int BatTiming { get; init; }

    [JsonPropertyName("SP")]
    public int Spin { get; init; }

    [JsonPropertyName("PA")]
    public int Pace { get; init; }

    [JsonPropertyName("SW")]
    public int Swing { get; init; }

    [JsonPropertyName("NB")]
    public int NoBallChancesReduction { get; init; }

    [JsonPropertyName("RBW")]
    public int RBWSpeedIncrement { get; init; }

    [JsonPropertyName("Tickets")]
    public int TicketsRequired { get; init; }

    public int CoinsReward { get; init; }

    public int Of(IAPAttributes attribute) => attribute switch
    {
        IAPAttributes.ShotPower => ShotPower,
        IAPAttributes.BatCollision => BatCollision,
        IAPAttributes.BatTiming => BatTiming,
        IAPAttributes.Spin => Spin,
        IAPAttributes.Pace => Pace,
        IAPAttributes.Swing => Swing,
        IAPAttributes.NoBallChancesReduction => NoBallChancesReduction,
        IAPAttributes.RBWSpeedIncrement => RBWSpeedIncrement,
        _ => 1,
    };
}

using System.Text.Json.Serialization;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>A product of the catalogue. Its row is its number, which <see cref="ProductID"/> names.</summary>
public sealed record StoreData
{
    public string Name { get; init; } = "";

    /// <summary>Empty in rows that are kept free.</summary>
    public string SKU { get; init; } = "";

    [JsonPropertyName("ProdType")]
    public IAPType ProductType { get; init; }

    public StoreAttributes Attributes { get; init; } = new();

    /// <summary><see cref="Colors"/>, as the table writes them.</summary>
    public string Texture { get; init; } = "";

    /// <summary>By which it is painted: two of the stickers and the grip of a bat, one of gloves and shoes.</summary>
    [JsonIgnore]
    public Color[] Colors => [.. Texture.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static hex => Color.TryParse(hex, out var color) ? color : Color.White)];

    /// <summary>Coins; 0 for what everybody has or only other ways bring.</summary>
    public int Price { get; init; }

    [JsonPropertyName("IsDiscount")]
    public int _IsDiscount { get; init; }

    /// <summary>The cheaper twin of another row. Nobody is shown it.</summary>
    [JsonIgnore]
    public bool IsDiscountedItem => _IsDiscount == 1;

    [JsonIgnore]
    public bool IsDefault => SKU.Contains("default", StringComparison.OrdinalIgnoreCase);

    /// <summary>With what it is, such as "MEADOW BAT".</summary>
    [JsonIgnore]
    public string Title => ProductType switch
    {
        IAPType.Bats => Name + " BAT",
        IAPType.Balls => Name + " BALL",
        IAPType.Gloves => Name + " GLOVES",
        IAPType.Shoes => Name + " SHOES",
        IAPType.Grounds => Name + " GROUND",
        _ => Name,
    };

    [JsonIgnore]
    public bool IsKit => ProductType is IAPType.Bats or IAPType.Balls or IAPType.Gloves or IAPType.Shoes;
}

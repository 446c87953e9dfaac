using System.Text.Json.Serialization;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>A product in the catalogue. Its row index is its <see cref="ProductID"/>.</summary>
public sealed record StoreData
{
    public string Name { get; init; } = "";

    /// <summary>Empty in reserved rows.</summary>
    public string SKU { get; init; } = "";

    [JsonPropertyName("ProdType")]
    public IAPType ProductType { get; init; }

    public StoreAttributes Attributes { get; init; } = new();

    /// <summary><see cref="Colors"/>, as written in the table.</summary>
    public string Texture { get; init; } = "";

    /// <summary>The item's colours. A bat has two for its stickers and one for its grip; gloves and shoes have one.</summary>
    [JsonIgnore]
    public Color[] Colors => [.. Texture.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static hex => Color.TryParse(hex, out var color) ? color : Color.White)];

    /// <summary>The price in coins; 0 for default items and those that can't be bought.</summary>
    public int Price { get; init; }

    [JsonPropertyName("IsDiscount")]
    public int _IsDiscount { get; init; }

    /// <summary>True for the discounted copy of another row, which is never listed.</summary>
    [JsonIgnore]
    public bool IsDiscountedItem => _IsDiscount == 1;

    [JsonIgnore]
    public bool IsDefault => SKU.Contains("default", StringComparison.OrdinalIgnoreCase);

    /// <summary>The name followed by the kind of item, such as "MEADOW BAT".</summary>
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

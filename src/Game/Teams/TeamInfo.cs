using System.Numerics;
using System.Text.Json.Serialization;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>One side of the teams table.</summary>
public sealed class TeamInfo
{
    [JsonPropertyName("Index")]
    public int TeamID { get; init; }

    [JsonPropertyName("TeamName")]
    public string DisplayName { get; init; } = "";

    [JsonPropertyName("Abv")]
    public string Abbreviation { get; init; } = "";

    [JsonPropertyName("Rating_Bat")]
    public int RatingBat { get; init; }

    [JsonPropertyName("Rating_Bowl")]
    public int RatingBowl { get; init; }

    [JsonPropertyName("Rating_Field")]
    public int RatingField { get; init; }

    [JsonPropertyName("FileName")]
    public string SquadFileName { get; init; } = "";

    [JsonPropertyName("Jersey")]
    public string m_JerseyFileName { get; init; } = "";

    [JsonPropertyName("Logo")]
    public string m_LogoFileName { get; init; } = "";

    [JsonPropertyName("Type")]
    public int m_TeamType { get; init; }

    [JsonPropertyName("TestEligible")]
    public int testEligible { get; init; }

    /// <summary>The kit's colours, each part 0 to 255.</summary>
    [JsonPropertyName("Jersey_RGB")]
    public Vector3Type m_JerseyRGB { get; init; } = new();

    [JsonPropertyName("Jersey_No_RGB")]
    public Vector3Type m_JerseyTextRGB { get; init; } = new();

    [JsonPropertyName("StripBG")]
    public Vector3Type m_JerseyStripRGB { get; init; } = new();

    [JsonPropertyName("MainText")]
    public int m_MainText { get; init; }

    [JsonPropertyName("StripText")]
    public int m_StripText { get; init; }

    /// <summary>Seconds.</summary>
    [JsonPropertyName("AnthemDuration")]
    public float m_anthemDuration { get; init; }

    [JsonPropertyName("Pad")]
    public string m_KeeperPadFileName { get; init; } = "";

    public Defines.TeamType TeamType => (Defines.TeamType)m_TeamType;

    public bool isTestEligible => testEligible == 1;

    public Color JerseyColorRGB => ToColor(m_JerseyRGB);

    public Color JerseyStripRGB => ToColor(m_JerseyStripRGB);

    public (Color Jersey, Color Strip) JerseyColors => (JerseyColorRGB, JerseyStripRGB);

    private static Color ToColor(Vector3Type rgb) => new(rgb.x / 255, rgb.y / 255, rgb.z / 255);
}

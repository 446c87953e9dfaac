using System.Text.Json.Serialization;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>One row of the teams table.</summary>
public sealed class TeamInfo
{
    [JsonPropertyName("Index")]
    public int m_TeamID { get; init; }

    [JsonPropertyName("TeamName")]
    public string m_DisplayName { get; init; } = "";

    [JsonPropertyName("Abv")]
    public string m_Abbreviation { get; init; } = "";

    [JsonPropertyName("Rating_Bat")]
    public int m_RatingBat { get; init; }

    [JsonPropertyName("Rating_Bowl")]
    public int m_RatingBowl { get; init; }

    [JsonPropertyName("Rating_Field")]
    public int m_RatingField { get; init; }

    [JsonPropertyName("FileName")]
    public string m_SquadFileName { get; init; } = "";

    [JsonPropertyName("Jersey")]
    public string m_JerseyFileName { get; init; } = "";

    [JsonPropertyName("Logo")]
    public string m_LogoFileName { get; init; } = "";

    [JsonPropertyName("Type")]
    public int m_TeamType { get; init; }

    [JsonPropertyName("TestEligible")]
    public int testEligible { get; init; }

    /// <summary>The kit's colours, with components from 0 to 255.</summary>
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

    public int TeamID => m_TeamID;

    public string DisplayName => m_DisplayName;

    public string Abbreviation => m_Abbreviation;

    public int RatingBat => m_RatingBat;

    public int RatingBowl => m_RatingBowl;

    public int RatingField => m_RatingField;

    public string SquadFileName => m_SquadFileName;

    public string JerseyFileName => m_JerseyFileName;

    public string LogoFileName => m_LogoFileName;

    public Defines.TeamType TeamType => (Defines.TeamType)m_TeamType;

    public int MainTextIndex => m_MainText;

    public int StripTextIndex => m_StripText;

    public float anthemDuration => m_anthemDuration;

    public string KeeperPadFileName => m_KeeperPadFileName;

    public bool isTestEligible => testEligible == 1;

    public Vector3 Jersey2DTextureRGB => m_JerseyRGB.value;

    public Color JerseyColorRGB => ToColor(m_JerseyRGB);

    public Color JerseyTextRGB => ToColor(m_JerseyTextRGB);

    public Color JerseyStripRGB => ToColor(m_JerseyStripRGB);

    public override string ToString() =>
        $"[TeamInfo] Id: {TeamID} DisplayName: {DisplayName} Abbreviation: {Abbreviation} Rating_Bat: {RatingBat}" +
        $" Rating_Bowl: {RatingBowl} Rating_Field: {RatingField} FileCommonName: {SquadFileName}" +
        $" JerseyFileName: {JerseyFileName} LogoFileName: {LogoFileName} TeamType: {TeamType}" +
        $" Jersey2DTextureRGB: {Jersey2DTextureRGB} JerseyNumberRGB: {JerseyTextRGB} KeeperPadFileName{KeeperPadFileName}";

    private static Color ToColor(Vector3Type rgb) => new(rgb.x / 255, rgb.y / 255, rgb.z / 255);
}

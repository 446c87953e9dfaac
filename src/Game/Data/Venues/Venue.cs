namespace Sulvaret.Game;

/// <summary>
/// A ground: its store ID, its day and night scenes, and its arrival caption and commentary. Match settings store its index in
/// <see cref="All"/>.
/// </summary>
/// <param name="Folder">Its folder of tables and textures, with a trailing slash; empty to use the shared ones.</param>
/// <param name="EntryLine">The commentators' welcome.</param>
public sealed record Venue(string Sku, string DayScene, string NightScene, string Caption, string Folder, string EntryLine)
{
    public static readonly Venue[] All =
    [
        new("Stadium_Corvane", "Stadium_Mumbai", "Stadium_Mumbai", "LIVE FROM MUMBAI, INDIA", "", "Globe-Stadium"),
        new("Stadium_Brask", "Stadium_London", "Stadium_London", "LIVE FROM LONDON, UK", "", "Globe-Stadium"),
        new("Stadium_Melbourne", "Stadium_Melbourne", "Stadium_Melbourne", "LIVE FROM MELBOURNE, AUSTRALIA", "", "Globe-Stadium_M"),
        new("Stadium_Capetown", "Stadium_CapeTown", "Stadium_CapeTown", "LIVE FROM CAPE TOWN, SOUTH AFRICA", "CapeTown/", "Globe-Stadium_CT"),
        new("Stadium_Pune", "Stadium_Pune_Day", "Stadium_Pune_Night", "LIVE FROM PUNE, INDIA", "", "Globe-Stadium"),
        new("Stadium_Perth", "Stadium_Perth", "Stadium_Perth", "LIVE FROM PERTH, AUSTRALIA", "", "Globe-Stadium"),
    ];

    /// <summary>The current match's ground, or the first ground if the index is invalid.</summary>
    public static Venue Current => At(GameManager.Instance.matchSettings?.stadium ?? 0);

    public static Venue At(int stadium) => stadium >= 0 && stadium < All.Length ? All[stadium] : All[0];

    /// <summary>"LIVE FROM PUNE, INDIA" gives "PUNE" and "INDIA".</summary>
    public string City => Caption["LIVE FROM ".Length..Caption.IndexOf(',', StringComparison.Ordinal)];

    public string Country => Caption[(Caption.IndexOf(',', StringComparison.Ordinal) + 2)..];

    /// <summary>The name of its menu images, such as "mumbai".</summary>
    public string Picture => DayScene.Split('_')[1].ToLowerInvariant();

    public string SceneAt(bool isNight) => isNight ? NightScene : DayScene;
}

namespace Sulvaret.Game;

/// <summary>
/// One ground of the game: what the store calls it, the scenes that hold it by day and by night, what is written and said
/// on arrival. Match settings hold its place in <see cref="All"/>.
/// </summary>
/// <param name="Folder">Its own folder of tables and pictures, with the slash; empty for grounds that share the general ones.</param>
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

    /// <summary>The ground of the match that is set up; the first one for a number that is in no table.</summary>
    public static Venue Current => At(GameManager.Instance.matchSettings?.stadium ?? 0);

    public static Venue At(int stadium) => stadium >= 0 && stadium < All.Length ? All[stadium] : All[0];

    /// <summary>"LIVE FROM PUNE, INDIA" gives "PUNE" and "INDIA".</summary>
    public string City => Caption["LIVE FROM ".Length..Caption.IndexOf(',', StringComparison.Ordinal)];

    public string Country => Caption[(Caption.IndexOf(',', StringComparison.Ordinal) + 2)..];

    /// <summary>What its pictures in the menus are called, "mumbai".</summary>
    public string Picture => DayScene.Split('_')[1].ToLowerInvariant();

    public string SceneAt(bool isNight) => isNight ? NightScene : DayScene;
}

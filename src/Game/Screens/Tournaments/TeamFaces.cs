using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Portraits of players from several teams on one page. Each is rendered only once, however often it appears.</summary>
public sealed class TeamFaces : Component
{
    private readonly Dictionary<string, Outfit> sitters = [];
    private PortraitStudio? studio;

    /// <summary>The portrait's key in the world's pictures.</summary>
    public static string PictureOf(PlayerDataBase.PlayerDetails man, TeamInfo team) => $"face {team.m_TeamID} {man.ID}";

    /// <summary>Assigns a player's portrait, which is rendered by the next <see cref="Take"/>.</summary>
    public void Hang(Portrait place, PlayerDataBase.PlayerDetails man, TeamInfo team)
    {
        place.Picture = PictureOf(man, team);
        if (World.HasViewer && !World.Graphics.Pictures.ContainsKey(place.Picture))
        {
            sitters[place.Picture] = PortraitStudio.OutfitOf(man, KitOf(team));
        }
    }

    public void Take()
    {
        foreach (var done in sitters.Keys.Where(World.Graphics.Pictures.ContainsKey).ToArray())
        {
            sitters.Remove(done);
        }
        if (sitters.Count > 0)
        {
            studio ??= PortraitStudio.Open();
            studio.Take(sitters.Select(static sitter => (sitter.Key, sitter.Value)));
        }
    }

    public static Kit KitOf(TeamInfo team) => Kit.Of(team.JerseyColorRGB, team.JerseyStripRGB) with { Team = team };
}

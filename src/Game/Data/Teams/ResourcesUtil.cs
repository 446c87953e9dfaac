using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Paths of packaged textures.</summary>
public static class ResourcesUtil
{
    public static string GetPlayerJerSey(TeamInfo team) => "Textures/Player/Jersey_New_256/" + team.JerseyFileName;

    public static string GetTeamLogo(TeamInfo team) => GetTeamLogo(team.LogoFileName);

    public static string GetTeamLogo(string fileName) => "Textures/Logo/" + fileName;

    /// <summary>Cut-scenes use the same faces as matches.</summary>
    public static string GetPlayerFaceTexture(string fileName, bool isCutScene) => "Textures/Player/FaceMaps/256/" + fileName;

    /// <summary>The jersey and its strip.</summary>
    public static (Color Jersey, Color Strip) GetJerseyColor(TeamInfo team) => (team.JerseyColorRGB, team.JerseyStripRGB);
}

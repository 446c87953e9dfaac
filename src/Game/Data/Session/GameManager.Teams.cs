using System.Text.Json;

namespace Sulvaret.Game;

public sealed partial class GameManager
{
    /// <summary>Every team, in the table's order.</summary>
    public IReadOnlyList<TeamInfo> m_TeamInfo = [];

    public IReadOnlyList<TeamInfo> TeamInfo => m_TeamInfo;

    public TeamInfo? GetTeamInfo(int teamID)
    {
        if (m_TeamInfo.Count == 0)
        {
            ReadTeams();
        }
        foreach (var team in m_TeamInfo)
        {
            if (team.m_TeamID == teamID)
            {
                return team;
            }
        }
        return null;
    }

    private void ReadTeams()
    {
        const string path = "Data/TeamsInfo";
        try
        {
            m_TeamInfo = World.Resources.Shared<IReadOnlyList<TeamInfo>>(
                path,
                () => JsonSerializer.Deserialize<List<TeamInfo>>(
                    World.Resources.ReadText(path) ?? throw new FileNotFoundException($"{World.Resources.NameOf(path)} is missing."))!);
        }
        catch (Exception failure) when (failure is JsonException or IOException)
        {
            World.Log.Error(failure, "Failed to read TeamsInfo");
        }
    }
}

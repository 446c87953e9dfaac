namespace Sulvaret.Game;

/// <summary>Loads squads; the state of a match builds on it.</summary>
public partial class PlayerDataBase
{
    public const string kSquadDataRootPath = "Data/Squad_new/";

    /// <summary>A team's squad in the order of its file, with the player's level upgrades.</summary>
    public List<PlayerDetails> LoadPlayerDetails(int teamID) => throw new NotImplementedException();
}

namespace Sulvaret.Game;

/// <summary>The player that an outfielder represents.</summary>
public sealed partial class FielderController
{
    /// <summary>Null until the fielding side is known. Determines the figure's appearance.</summary>
    public FielderStats? m_FielderStats;

    public void SetFielderAttributes(PlayerDataBase.PlayerDetails playerDetail) => m_FielderStats = new FielderStats(playerDetail);

    /// <summary>The identity and looks of a player in the field.</summary>
    public class FielderStats(PlayerDataBase.PlayerDetails player)
    {
        public int ID = player.ID;
        public string name = player.Name;
        public int facemapID = player.FaceMap;
        public int jerseyNumber = player.JerseyNo;
        public int hairType = player.HairType;
        public int hairMeshNum = player.HairType;
        public int faceMesh = player.FaceMesh;
    }
}

namespace Sulvaret.Game;

/// <summary>The player whom an outfielder shows.</summary>
public sealed partial class FielderController
{
    /// <summary>None until the fielding side is known. Whoever draws him dresses him by it.</summary>
    public FielderStats? m_FielderStats;

    public void SetFielderAttributes(PlayerDataBase.PlayerDetails playerDetail) => m_FielderStats = new FielderStats(playerDetail);

    /// <summary>The player whom a man in the field shows.</summary>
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

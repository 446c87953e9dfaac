namespace Sulvaret.Game;

/// <summary>The player who keeps wicket.</summary>
public sealed partial class KeeperController
{
    /// <summary>None until the fielding side is known. Whoever draws him dresses him by it.</summary>
    public KeeperStats? m_KeeperStats;

    /// <summary>Packaged path of his face; none for a player without one of his own.</summary>
    public string? FaceTexture { get; private set; }

    public KeeperStats? GetKeeperStats() => m_KeeperStats;

    public void SetKeeperAttributes(PlayerDataBase.PlayerDetails playerDetail)
    {
        if (m_KeeperStats?.ID == playerDetail.ID)
        {
            return;
        }
        m_KeeperStats = new KeeperStats
        {
            ID = playerDetail.ID,
            name = playerDetail.Name,
            hairType = playerDetail.HairType,
            hairMeshNum = playerDetail.FaceMap,
            facemapID = playerDetail.FaceMap,
            faceMesh = playerDetail.FaceMesh,
            jerseyNumber = playerDetail.JerseyNo,
        };
        if (!GamePlay.m_BowlerController.mb_IsSimulating)
        {
            loadFaceMapTexture();
        }
    }

    public void loadFaceMapTexture()
    {
        if (m_KeeperStats is { } player && GameDataReader.Instance.GetFaceMapInfo(player.facemapID) is { } face)
        {
            FaceTexture = ResourcesUtil.GetPlayerFaceTexture(face.fileName, false);
        }
    }
}

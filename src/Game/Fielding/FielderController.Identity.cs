namespace Sulvaret.Game;

/// <summary>The player whom an outfielder shows.</summary>
public sealed partial class FielderController
{
    /// <summary>None until the fielding side is known. Whoever draws him dresses him by it.</summary>
    public FielderStats? m_FielderStats;

    /// <summary>Packaged path of his face; none for a player without one of his own.</summary>
    public string? FaceTexture { get; private set; }

    public FielderStats? GetFielderStats() => m_FielderStats;

    public void SetFielderAttributes(PlayerDataBase.PlayerDetails playerDetail)
    {
        if (GamePlay.m_BowlerController.mb_IsSimulating || m_FielderStats?.ID == playerDetail.ID)
        {
            return;
        }
        m_FielderStats = new FielderStats
        {
            ID = playerDetail.ID,
            name = playerDetail.Name,
            hairType = playerDetail.HairType,
            hairMeshNum = playerDetail.HairType,
            facemapID = playerDetail.FaceMap,
            faceMesh = playerDetail.FaceMesh,
            jerseyNumber = playerDetail.JerseyNo,
        };
        loadFaceMapTexture();
    }

    public void loadFaceMapTexture()
    {
        if (m_FielderStats is { } player && GameDataReader.Instance.GetFaceMapInfo(player.facemapID) is { } face)
        {
            FaceTexture = ResourcesUtil.GetPlayerFaceTexture(face.fileName, false);
        }
    }
}

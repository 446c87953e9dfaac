/*
 * Holds the identity and looks of one keeper as plain values, which SetKeeperAttributes fills and
 * loadFaceMapTexture reads to find his face.
 */
namespace Sulvaret.Game;

public sealed partial class KeeperController
{
    /// <summary>The player who keeps wicket.</summary>
    public sealed class KeeperStats
    {
        public KeeperStats()
        {
        }

        /// <summary>
        /// Copies field by field, so a new field must be added on both sides or the copy keeps its
        /// default.
        /// </summary>
        public KeeperStats(KeeperStats other) =>
            (ID, name, facemapID, jerseyNumber, hairMeshNum, hairType, faceMesh) =
            (other.ID, other.name, other.facemapID, other.jerseyNumber, other.hairMeshNum, other.hairType, other.faceMesh);

        public int ID = -1;
        public string name = "";
        public int facemapID;
        public int jerseyNumber;
        public int hairMeshNum;
        public int hairType;
        public int faceMesh;

        public override string ToString() =>
            $"ID: {ID}name: {name} facemapID: {facemapID} jerseyNumber: {jerseyNumber} hairMeshNum: {hairMeshNum}";
    }
}

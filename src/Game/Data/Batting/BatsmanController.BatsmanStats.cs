namespace Sulvaret.Game;

public partial class BatsmanController
{
    /// <summary>A batsman's details, score and dismissal in one match.</summary>
    public sealed class BatsmanStats
    {
        public int ID;
        public int runScored;
        public int ballFaced;
        public int fours;
        public int sixes;
        public BattingStatus batStatus = BattingStatus.kYetToBat;
        /// <summary>Always written together with <see cref="batStatus"/>.</summary>
        public BattingStatus outStatus = BattingStatus.kYetToBat;
        /// <summary>Also set for run-outs, which earn the bowler nothing.</summary>
        public int bowledBy;
        public int caughtBy;
        public int stumpedBy;
        public int battingOrder;
        public string name = "";
        public BatsmanHand battingHand;
        /// <summary>His preferred position, not the one he came in at.</summary>
        public int battingPosition;
        public float battingTechnique;
        public float battingTiming;
        public float battingAggression;
        public BatsmanType batsmanType;
        public int celebrationCutScenePlayed;
        public int facemapID;
        public int jerseyNumber;
        public bool gaurdTakingCutScenePlayed;
        public int hairType;
        public int faceMesh;
        public int hairMeshNum;
        public int FiedlingMode = -1;
        public int FieldingType = -1;

        public BatsmanStats()
        {
        }

        public BatsmanStats(BatsmanStats from)
        {
            ID = from.ID;
            runScored = from.runScored;
            fours = from.fours;
            sixes = from.sixes;
            ballFaced = from.ballFaced;
            batStatus = from.batStatus;
            outStatus = from.outStatus;
            bowledBy = from.bowledBy;
            caughtBy = from.caughtBy;
            stumpedBy = from.stumpedBy;
            battingOrder = from.battingOrder;
            name = from.name;
            battingHand = from.battingHand;
            battingPosition = from.battingPosition;
            battingTechnique = from.battingTechnique;
            battingTiming = from.battingTiming;
            battingAggression = from.battingAggression;
            batsmanType = from.batsmanType;
            celebrationCutScenePlayed = from.celebrationCutScenePlayed;
            facemapID = from.facemapID;
            jerseyNumber = from.jerseyNumber;
            gaurdTakingCutScenePlayed = from.gaurdTakingCutScenePlayed;
            hairType = from.hairType;
            faceMesh = from.faceMesh;
            hairMeshNum = from.hairMeshNum;
            FiedlingMode = from.FiedlingMode;
            FieldingType = from.FieldingType;
        }

        public bool IsAtTheCrease => batStatus is BattingStatus.kOnStrikerEnd or BattingStatus.kOnNonStrikerEnd;

        /// <summary>His overall rating, from 0 to 1.</summary>
        public float Skill => (battingTechnique + battingTiming + battingAggression) / 300;

        /// <summary>Copies a player's identity and ratings, leaving the match figures unchanged.</summary>
        internal void Take(PlayerDataBase.PlayerDetails player, bool isTest)
        {
            ID = player.ID;
            name = player.Name ?? "";
            battingHand = (BatsmanHand)player.BattingHand;
            battingPosition = isTest ? player.TestBattingPosition : player.T20BattingPosition;
            battingTechnique = player.BattingTechnique;
            battingTiming = player.BattingTiming;
            battingAggression = player.BattingAggression;
            batsmanType = (BatsmanType)player.BatsmanType;
            facemapID = player.FaceMap;
            jerseyNumber = player.JerseyNo;
            hairType = player.HairType;
            faceMesh = player.FaceMesh;
        }

        internal void SetStatus(BattingStatus status) => batStatus = outStatus = status;

        public override string ToString() =>
            $"ID: {ID} runScored: {runScored} ballFaced: {ballFaced} batStatus: {batStatus} outStatus: {outStatus}"
            + $" bowledBy: {bowledBy} caughtBy: {caughtBy} stumpedBy: {stumpedBy} battingOrder: {battingOrder}"
            + $" batsmanType: {batsmanType} celebrationCutScenePlayed: {celebrationCutScenePlayed}"
            + $" facemapID: {facemapID} jerseyNumber: {jerseyNumber}";
    }
}

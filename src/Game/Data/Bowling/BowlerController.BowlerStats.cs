namespace Sulvaret.Game;

public partial class BowlerController
{
    /// <summary>A bowler's details and figures in one match.</summary>
    public sealed class BowlerStats
    {
        public int ID;
        public string name = "";
        public BowlerType type = BowlerType.kFast;
        public BowlerArm bowlingHand = BowlerArm.kLeft;
        public BowlingSide bowlingSide = BowlingSide.kOverTheWicket;
        public int bowlingSkill;
        public int bowlingMovement;
        public BowlingAIType bowlingAIType;
        /// <summary>Legal balls bowled so far.</summary>
        public int ballsBowled;
        public int runsGiven;
        public int wicketTaken;
        public int maidenOver;
        public int wicketsInARow;
        /// <summary>Consecutive balls that went for 5 or 6.</summary>
        public int boundariesInARow;
        /// <summary>The last over he bowled, counting from 1.</summary>
        public int lastOverBowled;
        /// <summary>True if he also bowled the previous over from that end.</summary>
        public bool continuesSpell;
        public int facemapID;
        public int jerseyNumber;
        public int runsGivenInAnOver;
        public int wicketsTakenInAnOver;
        public bool isAIBowlerSideChanged;
        public int hairType;
        public int faceMesh;
        public int hairMeshNum;
        public int oversBowledInSpell;

        public BowlerStats()
        {
        }

        public BowlerStats(BowlerStats from)
        {
            ID = from.ID;
            name = from.name;
            type = from.type;
            bowlingHand = from.bowlingHand;
            bowlingSide = from.bowlingSide;
            bowlingSkill = from.bowlingSkill;
            bowlingMovement = from.bowlingMovement;
            bowlingAIType = from.bowlingAIType;
            ballsBowled = from.ballsBowled;
            runsGiven = from.runsGiven;
            wicketTaken = from.wicketTaken;
            maidenOver = from.maidenOver;
            wicketsInARow = from.wicketsInARow;
            boundariesInARow = from.boundariesInARow;
            lastOverBowled = from.lastOverBowled;
            continuesSpell = from.continuesSpell;
            facemapID = from.facemapID;
            jerseyNumber = from.jerseyNumber;
            runsGivenInAnOver = from.runsGivenInAnOver;
            wicketsTakenInAnOver = from.wicketsTakenInAnOver;
            isAIBowlerSideChanged = from.isAIBowlerSideChanged;
            hairType = from.hairType;
            faceMesh = from.faceMesh;
            hairMeshNum = from.hairMeshNum;
            oversBowledInSpell = from.oversBowledInSpell;
        }

        /// <summary>Records that he is bowling this over. Calling it again for the same over has no effect.</summary>
        /// <param name="over">Zero-based.</param>
        internal void StartOver(int over)
        {
            if (lastOverBowled != over + 1)
            {
                continuesSpell = lastOverBowled != 0 && over == lastOverBowled + 1;
                lastOverBowled = over + 1;
            }
        }

        /// <summary>Copies a player's identity and ratings, leaving the match figures unchanged.</summary>
        internal void Take(PlayerDataBase.PlayerDetails player)
        {
            ID = player.ID;
            name = player.Name ?? "";
            bowlingHand = (BowlerArm)player.BowlingHand;
            bowlingSkill = player.BowlingSkill;
            bowlingMovement = player.BowlingMovement;
            bowlingAIType = (BowlingAIType)player.BowlingAIType;
            type = (BowlerType)player.BowlingType;
            facemapID = player.FaceMap;
            jerseyNumber = player.JerseyNo;
            hairType = player.HairType;
            faceMesh = player.FaceMesh;
        }

        public bool IsSpinner => type is BowlerType.kOffSpin or BowlerType.kLegSpin;

        public override string ToString() =>
            $"ID: {ID}name: {name}type: {type}bowlingHand: {bowlingHand}bowlingSide: {bowlingSide}"
            + $"bowlingSkill: {bowlingSkill}bowlingMovement: {bowlingMovement}bowlingAIPriority: {bowlingAIType}"
            + $" ballsBowled: {ballsBowled} runsGiven: {runsGiven} wicketTaken: {wicketTaken}"
            + $" maidenOver: {maidenOver} facemapID: {facemapID} jerseyNumber: {jerseyNumber}";
    }
}

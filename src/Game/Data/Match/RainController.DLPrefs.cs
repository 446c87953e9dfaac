namespace Sulvaret.Game;

public sealed partial class RainController
{
    public enum DLSuspensionTypes
    {
        kNone = 0,
        kSuspensionDuringMidFirstInning = 1,
        kDelayToStartSecondInning = 2,
        kSuspensionDuringTestMatch = 3,
    }

    /// <summary>The saved weather for a match: when rain is due and, once it has fallen, the revised overs and target.</summary>
    public sealed class DLPrefs
    {
        public static readonly SavedRecord<DLPrefs> Record = new(RecordScope.Match) { IsSound = MakesSense };

        /// <summary>The over after which it rains, counted within the session in a Test; 0 once it has passed.</summary>
        public int triggerRainEffectAtOver;
        public bool isRainEffectActive;
        public int revisedOversFirstInning;
        public int revisedOversSecondInning;
        /// <summary>The par score, not the target: matching it is a tie. 0 until it has been calculated.</summary>
        public int revisedTargetSecondInning;
        public int team1OversDuringSuspension;
        /// <summary>True after rain, when the revised overs and target replace the original ones.</summary>
        public bool isDLInEffect;
        public int triggerRainInTestMatchAtSession;
        public int oversToReduceInTestMatch;
        public DLSuspensionTypes DLSuspensionType;

        private static bool MakesSense(DLPrefs rain) => rain.revisedTargetSecondInning >= 0 && rain.DLSuspensionType switch
        {
            DLSuspensionTypes.kNone => !rain.isDLInEffect,
            DLSuspensionTypes.kSuspensionDuringTestMatch => rain.oversToReduceInTestMatch >= 0,
            _ => rain is { revisedOversFirstInning: > 0, revisedOversSecondInning: > 0 },
        };
    }
}

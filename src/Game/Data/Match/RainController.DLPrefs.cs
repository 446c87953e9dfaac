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

    /// <summary>The match's weather: what is planned and, once it has rained, what it changed. Saved.</summary>
    public sealed class DLPrefs
    {
        public static readonly SavedRecord<DLPrefs> Record = new(RecordScope.Match)
        {
            IsSound = static rain => rain is { revisedOversFirstInning: >= 0, revisedOversSecondInning: >= 0, revisedTargetSecondInning: >= 0 },
        };

        /// <summary>The over after which it rains, in a test within its session; 0 once that has passed.</summary>
        public int triggerRainEffectAtOver;
        public bool isRainEffectActive;
        public int revisedOversFirstInning;
        public int revisedOversSecondInning;
        /// <summary>The score to beat, not the target: level at the end is a tie. 0 until it is worked out.</summary>
        public int revisedTargetSecondInning;
        public int team1OversDuringSuspension;
        /// <summary>It has rained: revised overs and target hold in place of the match's.</summary>
        public bool isDLInEffect;
        public int triggerRainInTestMatchAtSession;
        public int oversToReduceInTestMatch;
        public DLSuspensionTypes DLSuspensionType;
    }
}

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public sealed record AnimInfo
    {
        [JsonPropertyName("a")]
        public int animId { get; init; }

        /// <summary>Seconds from the start of the clip to the catch.</summary>
        [JsonPropertyName("t")]
        public float perfectTime { get; init; }
    }

    /// <summary>The keeper's clips for a ball through one cell of his grid. Without a clip he can't take it.</summary>
    public sealed record KeeperAnimationLayout
    {
        [JsonPropertyName("GridID")]
        public int gridId { get; init; }

        [JsonPropertyName("AnimFB")]
        public IReadOnlyList<AnimInfo> animFastBowler { get; init; } = [];

        [JsonPropertyName("CanCollect")]
        public int _canCollect { get; init; }

        [JsonPropertyName("IsMirror")]
        public int _isMirror { get; init; }

        public bool canCollect => _canCollect == 1;

        public bool isMirror => _isMirror == 1;
    }

    /// <summary>How a standing fielder takes a ball through one cell in front of him.</summary>
    public sealed record FielderStaticGridAnimLayout
    {
        [JsonPropertyName("ID")]
        public int gridId { get; init; }

        [JsonPropertyName("Anim")]
        public IReadOnlyList<AnimInfo> animInfo { get; init; } = [];

        [JsonPropertyName("Collect")]
        public int _canCollect { get; init; }

        [JsonPropertyName("Mirror")]
        public int _mirror { get; init; }

        [JsonPropertyName("miss")]
        public int _miss { get; init; }

        [JsonPropertyName("SLMiss")]
        public int _SLMiss { get; init; }

        public bool canCollect => _canCollect == 1;

        public bool canMirror => _mirror == 1;

        public bool ShouldMiss => _miss == 1;

        public bool SillyPointShortLegMiss => _SLMiss == 1;
    }

    public record FielderAnimationData
    {
        [JsonPropertyName("Name")]
        public string animName { get; init; } = "";

        [JsonPropertyName("ID")]
        public int animId { get; init; }

        /// <summary>Seconds from the start of the clip until the ball is in hand.</summary>
        [JsonPropertyName("PFTime")]
        public float perfectFrameTime { get; init; }

        /// <summary>How far short of the ball the fielder stops, metres on the ground.</summary>
        [JsonPropertyName("DistOffset")]
        public float distanceOffset { get; init; }

        [JsonPropertyName("Hand")]
        public int handType { get; init; }
    }

    /// <summary>The clips for a ball taken between two heights. Bands are searched in order.</summary>
    public abstract record HeightBand
    {
        [JsonPropertyName("Type")]
        public string heightType { get; init; } = "";

        [JsonPropertyName("MinHeight")]
        public float minHeight { get; init; }

        [JsonPropertyName("MaxHeight")]
        public float maxHeight { get; init; }

        [JsonPropertyName("RLPickAnim")]
        public IReadOnlyList<int> pickRightOrLeftAnimations { get; init; } = [];

        [JsonPropertyName("SPickAnim")]
        public IReadOnlyList<int> pickStraightAnimations { get; init; } = [];

        [JsonPropertyName("SWaitAnim")]
        public IReadOnlyList<int> waitStraightAnimations { get; init; } = [];
    }

    public sealed record FielderRunningAnimLayout : HeightBand
    {
        [JsonPropertyName("RLCatchAnim")]
        public IReadOnlyList<int> catchRightOrLeftAnimations { get; init; } = [];

        [JsonPropertyName("SCatchAnim")]
        public IReadOnlyList<int> catchStraightAnimations { get; init; } = [];

        [JsonPropertyName("SChase")]
        public IReadOnlyList<int> straightChaseAnimations { get; init; } = [];
    }

    public sealed record BowlerFieldingAnimationData : FielderAnimationData;

    public sealed record KeeperFieldingAnimationData : FielderAnimationData;

    public sealed record BowlerFieldingAnimLayout : HeightBand;

    public sealed record KeeperFieldingAnimLayout : HeightBand;
}

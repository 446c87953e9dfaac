using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    /// <summary>The flight of one delivery, for a right-arm bowler.</summary>
    public sealed record BowlerDeliveryConfiguration
    {
        [JsonPropertyName("Delivery Name")]
        public string deliveryName { get; init; } = "";

        [JsonPropertyName("Bowler Index")]
        public int bowlerIndex { get; init; }

        [JsonPropertyName("Torque Initial")]
        public Vector3Type _torqueInitial { get; init; } = new();

        [JsonPropertyName("Acceleration")]
        public Vector3Type _acceleration { get; init; } = new();

        [JsonPropertyName("Speed Min")]
        public float speedMin { get; init; }

        [JsonPropertyName("Speed Max")]
        public float speedMax { get; init; }

        [JsonPropertyName("Max Swing or Spin")]
        public float maxSwingOrSpin { get; init; }

        [JsonPropertyName("Bounce Factor")]
        public float bounceFactor { get; init; }

        /// <summary>Sideways turn off the pitch.</summary>
        [JsonPropertyName("Horizontal Drag Post Bounce")]
        public float horizontalDragPostBounce { get; init; }

        [JsonPropertyName("Air Drag Factor")]
        public float airDragFactor { get; init; }

        [JsonPropertyName("Air Drag Post Bounce")]
        public Vector3Type _airDragPostBounce { get; init; } = new();

        [JsonPropertyName("Speed Increase Factor Post Bounce")]
        public float speedIncreaseFactorPostBounce { get; init; }

        [JsonPropertyName("Torque Post Bounce")]
        public Vector3Type _torquePostBounce { get; init; } = new();

        public Vector3 torqueInitial => _torqueInitial.value;

        public Vector3 acceleration => _acceleration.value;

        public Vector3 airDragPostBounce => _airDragPostBounce.value;

        public Vector3 torquePostBounce => _torquePostBounce.value;
    }

    /// <summary>The speeds for one type of bowler in km/h, both actual and displayed.</summary>
    public sealed record BowlerTypeData
    {
        [JsonPropertyName("Bowler Type")]
        public string bowlerType { get; init; } = "";

        [JsonPropertyName("Index")]
        public int bowlerIndex { get; init; }

        [JsonPropertyName("Speed Min")]
        public float minSpeed { get; init; }

        [JsonPropertyName("Speed Max")]
        public float maxSpeed { get; init; }

        [JsonPropertyName("Display Speed Min")]
        public float minDisplaySpeed { get; init; }

        [JsonPropertyName("Display Speed Max")]
        public float maxDisplaySpeed { get; init; }
    }

    /// <summary>The choice of bowlers for a range of the innings remaining, in percent.</summary>
    public sealed record BowlingAIInfo
    {
        [JsonPropertyName("MinProgress")]
        public float minProgress { get; init; }

        [JsonPropertyName("MaxProgress")]
        public float maxProgress { get; init; }

        [JsonPropertyName("BowlerInfo")]
        public IReadOnlyList<BowlerType> bowlerInfo { get; init; } = [];
    }

    public sealed record BowlerType
    {
        [JsonPropertyName("BT")]
        public int type { get; init; }

        [JsonPropertyName("WD")]
        public int weight { get; init; }
    }
}

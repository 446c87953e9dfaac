using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    /// <summary>How a shot sends the ball, depending on where and when the bat made contact.</summary>
    public sealed record BatsmanShotData
    {
        /// <summary>Seconds from the start of the shot's clip to its ideal contact.</summary>
        [JsonPropertyName("Perfect Frame Time")]
        public float perfectFrameTime { get; init; }

        /// <summary>The launch angle in degrees; positive is up.</summary>
        [JsonPropertyName("Early Projection Angle X")]
        public float earlyProjectionAngleX { get; init; }

        /// <summary>Heading off the bat in degrees from +z, for a right-hander.</summary>
        [JsonPropertyName("Early Projection Angle Y")]
        public float earlyProjectionAngleY { get; init; }

        /// <summary>Speed off the bat, m/s.</summary>
        [JsonPropertyName("Early Force")]
        public float earlyForce { get; init; }

        [JsonPropertyName("Perfect Projection Angle X")]
        public float perfectProjectionAngleX { get; init; }

        [JsonPropertyName("Perfect Projection Angle Y")]
        public float perfectProjectionAngleY { get; init; }

        [JsonPropertyName("Perfect Force")]
        public float perfectForce { get; init; }

        [JsonPropertyName("Late Projection Angle X")]
        public float lateProjectionAngleX { get; init; }

        [JsonPropertyName("Late Projection Angle Y")]
        public float lateProjectionAngleY { get; init; }

        [JsonPropertyName("Late Force")]
        public float lateForce { get; init; }

        [JsonPropertyName("Outside Edge Projection Angle X")]
        public float outsideEdgeProjectionAngleX { get; init; }

        [JsonPropertyName("Outside Edge Projection Angle Y")]
        public float outsideEdgeProjectionAngleY { get; init; }

        [JsonPropertyName("Outside Edge Force")]
        public float outsideEdgeForce { get; init; }

        [JsonPropertyName("Inside Edge Projection Angle X")]
        public float insideEdgeProjectionAngleX { get; init; }

        [JsonPropertyName("Inside Edge Projection Angle Y")]
        public float insideEdgeProjectionAngleY { get; init; }

        [JsonPropertyName("Inside Edge Force")]
        public float insideEdgeForce { get; init; }

        [JsonPropertyName("ShotType")]
        public int shotType { get; init; }
    }

    /// <summary>A computer batsman's options for a ball through one grid cell: shot indices, with footwork encoded as -1, -2 and -3.</summary>
    public sealed record BatsmanAIGridLayout
    {
        [JsonPropertyName("Grid Index")]
        public int gridIndex { get; init; }

        [JsonPropertyName("Defensive")]
        public IReadOnlyList<int> shotsDefensive { get; init; } = [];

        [JsonPropertyName("Balanced")]
        public IReadOnlyList<int> shotsBalanced { get; init; } = [];

        [JsonPropertyName("Radical")]
        public IReadOnlyList<int> shotsRadical { get; init; } = [];

        [JsonPropertyName("Brute")]
        public IReadOnlyList<int> shotsBrute { get; init; } = [];
    }

    /// <summary>A shot that the computer avoids while a fielder is in any of these positions.</summary>
    public sealed record BatsmanAIShotChecksField
    {
        [JsonPropertyName("ShotIndex")]
        public int shotIndex { get; init; }

        [JsonPropertyName("FielderTypeIndexList")]
        public IReadOnlyList<int> fielderTypesIndex { get; init; } = [];
    }

    public sealed record BatsmanAIShotWeightage
    {
        [JsonPropertyName("BatsmanTypeIndex")]
        public int BatsmanTypeIndex { get; init; }

        [JsonPropertyName("Push_C1")]
        public int Push_C1 { get; init; }

        [JsonPropertyName("Stroke_C1")]
        public int Stroke_C1 { get; init; }

        [JsonPropertyName("Loft_C1")]
        public int Loft_C1 { get; init; }

        [JsonPropertyName("Push_C2")]
        public int Push_C2 { get; init; }

        [JsonPropertyName("Stroke_C2")]
        public int Stroke_C2 { get; init; }

        [JsonPropertyName("Loft_C2")]
        public int Loft_C2 { get; init; }

        [JsonPropertyName("Push_C3")]
        public int Push_C3 { get; init; }

        [JsonPropertyName("Stroke_C3")]
        public int Stroke_C3 { get; init; }

        [JsonPropertyName("Loft_C3")]
        public int Loft_C3 { get; init; }

        [JsonPropertyName("Push_C4")]
        public int Push_C4 { get; init; }

        [JsonPropertyName("Stroke_C4")]
        public int Stroke_C4 { get; init; }

        [JsonPropertyName("Loft_C4")]
        public int Loft_C4 { get; init; }
    }

    /// <summary>The shots for one stick direction, by the ball's length.</summary>
    public sealed record NoobControls
    {
        [JsonPropertyName("Direction")]
        public int Direction { get; init; }

        [JsonPropertyName("Push-short")]
        public IReadOnlyList<int> ShortBallPushAnims { get; init; } = [];

        [JsonPropertyName("Push-good")]
        public IReadOnlyList<int> GoodBallPushAnims { get; init; } = [];

        [JsonPropertyName("Push-OverPitched")]
        public IReadOnlyList<int> OverPitchBallPushAnims { get; init; } = [];

        [JsonPropertyName("Stroke-short")]
        public IReadOnlyList<int> ShortBallStrokeAnims { get; init; } = [];

        [JsonPropertyName("Stroke-good")]
        public IReadOnlyList<int> GoodBallStrokeAnims { get; init; } = [];

        [JsonPropertyName("Stroke-OverPitched")]
        public IReadOnlyList<int> OverPitchBallStrokeAnims { get; init; } = [];

        [JsonPropertyName("Loft-short")]
        public IReadOnlyList<int> ShortBallLoftAnims { get; init; } = [];

        [JsonPropertyName("Loft-good")]
        public IReadOnlyList<int> GoodBallLoftAnims { get; init; } = [];

        [JsonPropertyName("Loft-OverPitched")]
        public IReadOnlyList<int> OverPitchBallLoftAnims { get; init; } = [];
    }

    public sealed record AIRunRate
    {
        [JsonPropertyName("Type")]
        public string Type { get; init; } = "";

        [JsonPropertyName("2_min")]
        public float Over_2_Min { get; init; }

        [JsonPropertyName("2_max")]
        public float Over_2_Max { get; init; }

        [JsonPropertyName("5_min")]
        public float Over_5_Min { get; init; }

        [JsonPropertyName("5_max")]
        public float Over_5_Max { get; init; }

        [JsonPropertyName("10_min")]
        public float Over_10_Min { get; init; }

        [JsonPropertyName("10_max")]
        public float Over_10_Max { get; init; }

        [JsonPropertyName("20_min")]
        public float Over_20_Min { get; init; }

        [JsonPropertyName("20_max")]
        public float Over_20_Max { get; init; }

        [JsonPropertyName("50_min")]
        public float Over_50_Min { get; init; }

        [JsonPropertyName("50_max")]
        public float Over_50_Max { get; init; }
    }
}

namespace Sulvaret.ContentTool;

/// <summary>What each shot does with the ball, worked out from its clean hit.</summary>
internal static class ShotTable
{
    public static GeneratedTable Make(IReadOnlyList<Shot> shots, IReadOnlyDictionary<int, ShotReach> reaches)
    {
        var rows = new GameDataReader.BatsmanShotData[(int)BatsmanAnimationData.AnimationIndex.kMaxShot];
        foreach (var shot in shots)
        {
            foreach (var index in shot.Indices)
            {
                rows[index] = Row(shot, reaches.TryGetValue(shot.Index, out var reach) ? reach.ContactTime : ContactTime);
            }
        }
        return GeneratedTable.Json("Data/GamePlay/BatsmanShotData", rows);
    }

    /// <summary>The men who keep the computer from playing a shot.</summary>
    public static GeneratedTable MakeGuards(IReadOnlyList<Shot> shots) => GeneratedTable.Json(
        "Data/GamePlay/AiShot_FieldCheck",
        shots.Where(shot => shot.Guards.Count > 0)
            .SelectMany(shot => shot.Indices.Select(index => new GameDataReader.BatsmanAIShotChecksField { shotIndex = index, fielderTypesIndex = shot.Guards }))
            .OrderBy(row => row.shotIndex));

    /// <summary>Seconds; for shots that nobody plays.</summary>
    private const float ContactTime = 0.42f;

    private static GameDataReader.BatsmanShotData Row(Shot shot, float contactTime)
    {
        var isLoft = shot.Type == BatsmanController.ShotType.Loft;
        var isOffSide = shot.Heading > 180;
        // Both kinds of bat send an early ball further round in the direction of the swing, a late one less far.
        var early = shot.IsCrossBat ? Towards(shot.Heading, 180, 22) : shot.Heading - 14;
        var late = shot.IsCrossBat ? Towards(shot.Heading, isOffSide ? 360 : 0, 20) : shot.Heading + 12;
        // An early swing gets under the ball, a late one jams it down.
        var (earlyLift, earlySpeed) = isLoft ? (shot.Lift + 10, shot.Speed * 0.78f) : (shot.Lift + 9, shot.Speed * 0.75f);
        var (lateLift, lateSpeed) = isLoft ? (shot.Lift - 8, shot.Speed * 0.62f) : (shot.Lift - 1, shot.Speed * 0.6f);
        var edgeSpeed = shot.Type switch
        {
            BatsmanController.ShotType.Defensive => 11f,
            BatsmanController.ShotType.Stroke => 16f,
            _ => 19f,
        };
        return new GameDataReader.BatsmanShotData
        {
            perfectFrameTime = MathF.Round(contactTime, 3),
            earlyProjectionAngleX = Round(earlyLift),
            earlyProjectionAngleY = Heading(early),
            earlyForce = Round(earlySpeed),
            perfectProjectionAngleX = shot.Lift,
            perfectProjectionAngleY = Heading(shot.Heading),
            perfectForce = shot.Speed,
            lateProjectionAngleX = Round(lateLift),
            lateProjectionAngleY = Heading(late),
            lateForce = Round(lateSpeed),
            outsideEdgeProjectionAngleX = isLoft ? 24 : 8,
            outsideEdgeProjectionAngleY = 342,
            outsideEdgeForce = edgeSpeed,
            insideEdgeProjectionAngleX = isLoft ? 12 : 2,
            insideEdgeProjectionAngleY = 30,
            insideEdgeForce = edgeSpeed * 0.75f,
            shotType = (int)shot.Type,
        };
    }

    private static float Towards(float heading, float target, float degrees) =>
        heading + Math.Clamp(target - heading, -degrees, degrees);

    private static float Heading(float degrees) => Round((degrees + 360) % 360);

    private static float Round(float value) => MathF.Round(value, 1);
}

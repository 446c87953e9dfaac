namespace Sulvaret.ContentTool;

/// <summary>Generates what each shot does to the ball, derived from the description of its clean hit.</summary>
internal static class ShotTable
{
    public static GeneratedTable Make(IResourceStore resources, IReadOnlyList<Shot> shots, IReadOnlyDictionary<int, ShotReach> reaches)
    {
        var misHits = DesignTable.Read(resources, "mishits").Rows.ToDictionary(
            row => (row.Value<BatsmanController.ShotType>("Type"), row["Hit"]),
            row => (row.Number("Lift"), row.Number("Speed")));
        var rows = new GameDataReader.BatsmanShotData[(int)BatsmanAnimationData.AnimationIndex.kMaxShot];
        foreach (var shot in shots)
        {
            foreach (var index in shot.Indices)
            {
                rows[index] = Row(shot, reaches.TryGetValue(shot.Index, out var reach) ? reach.ContactTime : ContactTime, misHits);
            }
        }
        return GeneratedTable.Json("Data/GamePlay/BatsmanShotData", rows);
    }

    /// <summary>Generates the fielding positions that put the computer off each shot.</summary>
    public static GeneratedTable MakeGuards(IReadOnlyList<Shot> shots) => GeneratedTable.Json(
        "Data/GamePlay/AiShot_FieldCheck",
        shots.Where(shot => shot.Guards.Count > 0)
            .SelectMany(shot => shot.Indices.Select(index => new GameDataReader.BatsmanAIShotChecksField { shotIndex = index, fielderTypesIndex = shot.Guards }))
            .OrderBy(row => row.shotIndex));

    /// <summary>The finest angles for a late shot. Any finer and the ball would go to the keeper.</summary>
    private const float FinestOff = 312, FinestLeg = 45;

    private const float OutsideEdge = 343, InsideEdge = 42;

    /// <summary>In seconds. The default for shots that are never played.</summary>
    private const float ContactTime = 0.42f;

    private static GameDataReader.BatsmanShotData Row(
        Shot shot, float contactTime, IReadOnlyDictionary<(BatsmanController.ShotType Type, string Hit), (float Lift, float Speed)> misHits)
    {
        var isOffSide = shot.Heading > 180;
        var early = shot.IsCrossBat ? Towards(shot.Heading, 180, 22) : shot.Heading - 14;
        var late = shot.IsCrossBat ? Towards(shot.Heading, isOffSide ? FinestOff : FinestLeg, 20) : shot.Heading + 12;
        var (earlyLift, earlySpeed) = misHits[(shot.Type, "early")];
        var (lateLift, lateSpeed) = misHits[(shot.Type, "late")];
        var (outsideLift, outsideSpeed) = misHits[(shot.Type, "outside")];
        var (insideLift, insideSpeed) = misHits[(shot.Type, "inside")];
        return new GameDataReader.BatsmanShotData
        {
            perfectFrameTime = MathF.Round(contactTime, 3),
            earlyProjectionAngleX = Round(shot.Lift + earlyLift),
            earlyProjectionAngleY = Heading(early),
            earlyForce = Round(shot.Speed * earlySpeed),
            perfectProjectionAngleX = shot.Lift,
            perfectProjectionAngleY = Heading(shot.Heading),
            perfectForce = shot.Speed,
            lateProjectionAngleX = Round(shot.Lift + lateLift),
            lateProjectionAngleY = Heading(late),
            lateForce = Round(shot.Speed * lateSpeed),
            outsideEdgeProjectionAngleX = outsideLift,
            outsideEdgeProjectionAngleY = OutsideEdge,
            outsideEdgeForce = outsideSpeed,
            insideEdgeProjectionAngleX = insideLift,
            insideEdgeProjectionAngleY = InsideEdge,
            insideEdgeForce = insideSpeed,
            shotType = (int)shot.Type,
        };
    }

    private static float Towards(float heading, float target, float degrees) =>
        heading + Math.Clamp(target - heading, -degrees, degrees);

    private static float Heading(float degrees) => Round((degrees + 360) % 360);

    private static float Round(float value) => MathF.Round(value, 1);
}

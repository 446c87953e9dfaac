namespace Sulvaret.Game;

/// <summary>Where everyone stood at one moment of the live ball, so that its replay can find a clear line of sight in advance.</summary>
internal sealed class PlayerPositions(GamePlayController match)
{
    /// <summary>Metres either side of a player that he may cover with a stride or an arm.</summary>
    private const float HalfWidth = 0.9f;

    private readonly (Transform Player, Vector3 Place)[] players =
    [
        .. FieldingSide(match).Concat(match.m_BatsmanController.m_BatsmanObjects.Select(static batsman => batsman.Transform))
            .Select(static player => (player, player.Position)),
    ];

    public static IEnumerable<Transform> FieldingSide(GamePlayController match) =>
        match.m_FieldingManager.m_Fielders.Select(static fielder => fielder.Transform)
            .Append(match.m_KeeperController.m_KeeperRoot.Transform).Append(match.m_BowlerController.Transform);

    /// <summary>0 for a clear view, and up to 1 more for each player in the way.</summary>
    public float Obstruction(Vector3 eye, Vector3 target, Transform? except = null)
    {
        var line = (target - eye) with { Y = 0 };
        var (length, way) = (line.Length(), Vector3.Normalize(line));
        var sum = 0f;
        foreach (var (player, place) in players)
        {
            var offset = (place - eye) with { Y = 0 };
            var along = Vector3.Dot(offset, way);
            if (player != except && along > 0 && along < length)
            {
                sum += MathF.Max(0, 1 - ((offset - (way * along)).Length() / HalfWidth));
            }
        }
        return sum;
    }
}

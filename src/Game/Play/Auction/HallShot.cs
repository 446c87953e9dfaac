namespace Sulvaret.Game;

/// <summary>A camera shot of the hall.</summary>
/// <param name="FieldOfView">Vertical, in degrees.</param>
internal readonly record struct HallShot(Vector3 Eye, Vector3 Target, float FieldOfView)
{
    // The part of a table to keep in view, in metres: its half width, and the lowest and highest points.
    private const float HalfTable = 1.55f;
    private const float Foot = 0.3f;
    private const float Paddle = 2.0f;

    // The fraction of the frame's height between the top and bottom captions.
    private const float Free = 0.72f;

    // Degrees. From any further to the side, the bidder is hidden by his neighbour.
    private const float MostAside = 50;

    // A line of sight that passes within this distance of the auctioneer is blocked.
    private const float Hidden = 0.65f;

    /// <summary>True if a table's bidder is visible from this point, not hidden by his neighbour or the auctioneer.</summary>
    public static bool Shows(int table, Vector3 eye)
    {
        var (ahead, way) = (HallPlan.Ahead(HallPlan.Table(table).Heading), (eye - HallPlan.Seat(table, HallPlan.BidderSeat)) with { Y = 0 });
        var fromAuctioneer = (eye - HallPlan.Auctioneer) with { Y = 0 };
        return MathF.Abs(Turn.Between(Turn.Heading(ahead), Turn.Heading(way))) < MostAside
            && (Vector3.Dot(fromAuctioneer, way) < 0 || Vector3.Cross(fromAuctioneer, Vector3.Normalize(way)).Length() > Hidden);
    }

    /// <summary>A table from the front.</summary>
    public static HallShot Of(int table)
    {
        var (edge, heading, _) = HallPlan.Table(table);
        // Shoot from the side away from the stage, to keep its edge out of the frame.
        var aside = MathF.Sign(heading) * (1.5f + MathF.Max(0, (MathF.Abs(heading) - 30) / 18));
        var ahead = HallPlan.Ahead(heading);
        return new(edge + (ahead * 4.5f) + (HallPlan.Right(heading) * aside) + new Vector3(0, 2.2f, 0), edge + (ahead * 0.1f) + new Vector3(0, 1.12f, 0), 37);
    }

    /// <summary>The tightest shot that fits several tables.</summary>
    public static HallShot Of(Vector3 eye, IReadOnlyList<int> tables, float aspect)
    {
        var middle = Vector3.Normalize(tables.Aggregate(Vector3.Zero, (sum, table) => sum + Vector3.Normalize(HallPlan.Table(table).Edge + Vector3.UnitY - eye)));
        // Re-aiming shifts the tables within a wide-angle view, so iterate a few times until it settles.
        for (var turn = 0; ; turn++)
        {
            var across = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, middle));
            var up = Vector3.Cross(middle, across);
            var (least, most) = Extent(eye, tables, middle, across, up);
            var (aim, size) = ((least + most) / 2, (most - least) / 2);
            if (turn == 3)
            {
                return new(eye, eye + (middle * 8), 2 * MathF.Atan(MathF.Max(size.Y / Free, size.X / aspect)) * 180 / MathF.PI);
            }
            middle = Vector3.Normalize(middle + (across * aim.X) + (up * aim.Y));
        }
    }

    /// <summary>The tables' bounds in the view, as offsets divided by depth.</summary>
    private static (Vector2 Least, Vector2 Most) Extent(Vector3 eye, IReadOnlyList<int> tables, Vector3 middle, Vector3 across, Vector3 up)
    {
        var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var table in tables)
        {
            var (middleSeat, right) = (HallPlan.Seat(table, HallPlan.BidderSeat), HallPlan.Right(HallPlan.Table(table).Heading));
            foreach (var (side, height) in (ReadOnlySpan<(float, float)>)[(-HalfTable, Foot), (HalfTable, Foot), (-HalfTable, Paddle), (HalfTable, Paddle)])
            {
                var way = middleSeat + (right * side) + new Vector3(0, height, 0) - eye;
                var at = new Vector2(Vector3.Dot(way, across), Vector3.Dot(way, up)) / MathF.Max(0.5f, Vector3.Dot(way, middle));
                (least, most) = (Vector2.Min(least, at), Vector2.Max(most, at));
            }
        }
        return (least, most);
    }

    /// <summary>The buyer's table, framed above the caption that announces the sale.</summary>
    public static HallShot Joy(int table)
    {
        var (edge, heading, _) = HallPlan.Table(table);
        var (ahead, right) = (HallPlan.Ahead(heading), HallPlan.Right(heading));
        return new(edge + (ahead * 3.7f) + (right * (MathF.Sign(heading) * 1.3f)) + new Vector3(0, 1.9f, 0), edge - (ahead * 0.1f) + new Vector3(0, 1.09f, 0), 31);
    }
}

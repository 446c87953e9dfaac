using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The grounds' looks, by scene name.</summary>
internal static class VenueLooks
{
    private static readonly Rgba Teal = Rgba.Hex(0x2d7f86);

    public static readonly VenueLook Seaside = new()
    {
        Name = "Stadium_CapeTown",
        Caption = "SEACLIFF OVAL",
        Home = Rgba.Hex(0x1c6f4a),
        Away = Rgba.Hex(0xe9b730),
        Grass = new Vector3(0.112f, 0.180f, 0.054f),
        Mowing = Mowing.Checks,
        Surroundings = Surroundings.Coast,
        Pavilion = 295,
        Scoreboard = 48,
        GrassSponsor = 2,
        Stands =
        [
            Low(322, 352, Teal),
            Bank(355, 394, 13),
            TwoTiers(62, 122, Teal),
            Bank(126, 162, 14),
            TwoTiers(165, 202, Rgba.Hex(0xb5482f)) with { Roof = Rgba.Hex(0xd9dcda) },
            Bank(205, 276, 15),
        ],
        Masts = [new(36, 40, 46), new(123, 40, 46), new(203.5f, 40, 46), new(280, 40, 46)],
    };

    public static readonly VenueLook City = new()
    {
        Name = "Stadium_Mumbai",
        Caption = "METRO BOWL",
        Home = Rgba.Hex(0x1f50c0),
        Away = Rgba.Hex(0xf08018),
        Grass = new Vector3(0.094f, 0.176f, 0.050f),
        Mowing = Mowing.Straight,
        Surroundings = Surroundings.City,
        Scoreboard = 180,
        HasScoreboardOnRoof = true,
        HasLampsOnRoofs = true,
        GrassSponsor = 0,
        Stands = Bowl(sectors: 6, Rgba.Hex(0x2a58b8), Rgba.Hex(0x3166c4)),
        Masts = [new(60, 52, 62), new(120, 52, 62), new(240, 52, 62), new(300, 52, 62)],
    };

    public static readonly IReadOnlyList<VenueLook> All =
    [
        City,
        Seaside,
        City with
        {
            Name = "Stadium_Melbourne",
            Caption = "SOUTHERN CROWN",
            Home = Rgba.Hex(0xe0b020),
            Away = Rgba.Hex(0x17633c),
            Mowing = Mowing.Rings,
            GrassSponsor = 4,
            Stands = Bowl(sectors: 8, Rgba.Hex(0x2c6b4a), Rgba.Hex(0x35795a)),
        },
        Seaside with
        {
            Name = "Stadium_London",
            Caption = "ABBEY FIELD",
            Home = Rgba.Hex(0x24406e),
            Away = Rgba.Hex(0xc23a3a),
            Grass = new Vector3(0.100f, 0.182f, 0.052f),
            Mowing = Mowing.Straight,
            Surroundings = Surroundings.Hills,
            Pavilion = 180,
            Scoreboard = 300,
            GrassSponsor = 5,
            Stands =
            [
                TwoTiers(205, 262, Rgba.Hex(0xe8e6de)), Low(266, 290, Rgba.Hex(0x3c5a86)), TwoTiers(312, 354, Rgba.Hex(0xe8e6de)),
                TwoTiers(366, 408, Rgba.Hex(0xe8e6de)), Low(412, 446, Rgba.Hex(0x3c5a86)), TwoTiers(450, 515, Rgba.Hex(0xe8e6de)),
            ],
            Masts = [new(50, 42, 44), new(88, 42, 44), new(264, 42, 44), new(310, 42, 44)],
        },
        City with
        {
            Name = "Stadium_Pune",
            Caption = "HILLSIDE ARENA",
            Home = Rgba.Hex(0x6a2fa0),
            Away = Rgba.Hex(0xf2c230),
            Grass = new Vector3(0.106f, 0.178f, 0.052f),
            Mowing = Mowing.Checks,
            Surroundings = Surroundings.Hills,
            Scoreboard = 140,
            HasLampsOnRoofs = false,
            HasScoreboardOnRoof = false,
            GrassSponsor = 1,
            Stands =
            [
                .. Enumerable.Range(0, 6).Select(i => Low((i * 60) - 24, (i * 60) + 14, i % 2 == 0 ? Rgba.Hex(0xd8762a) : Rgba.Hex(0xe8e6de))),
                .. Enumerable.Range(0, 6).Select(i => Bank((i * 60) + 17, (i * 60) + 33, 12)),
            ],
        },
        Seaside with
        {
            Name = "Stadium_Perth",
            Caption = "WESTERN RIM",
            Home = Rgba.Hex(0xd2691e),
            Away = Rgba.Hex(0x202830),
            Grass = new Vector3(0.122f, 0.174f, 0.056f),
            Mowing = Mowing.Rings,
            Surroundings = Surroundings.Hills,
            Pavilion = null,
            Scoreboard = 100,
            GrassSponsor = 6,
            Stands = [Bank(205, 276, 15), Bank(280, 350, 14), TwoTiers(10, 78, Rgba.Hex(0x3a6a9a)), Bank(82, 118, 13), TwoTiers(122, 170, Rgba.Hex(0x3a6a9a)), Low(174, 202, Teal)],
        },
    ];

    /// <summary>The ground of the match in progress.</summary>
    public static VenueLook Current => For(Venue.Current.DayScene);

    /// <summary>The look for a scene name. Some grounds have a separate night scene.</summary>
    public static VenueLook For(string scene) => All.FirstOrDefault(look => scene.StartsWith(look.Name, StringComparison.Ordinal)) ?? City;

    private static StandLook Low(float from, float to, Rgba seats) =>
        new(from, to, [new(8, 1.3f, 14, 0.42f)]) { Seats = seats, Roof = Rgba.Hex(0xf2f1ea), RoofHeight = 5, RoofFront = -1 };

    private static StandLook TwoTiers(float from, float to, Rgba seats) =>
        new(from, to, [new(8, 1.3f, 14, 0.42f), new(17, 11, 13, 0.50f)]) { Seats = seats, Roof = Rgba.Hex(0xf2f1ea), RoofHeight = 5.5f };

    private static StandLook Bank(float from, float to, int rows) =>
        new(from, to, [new(8, 1, rows, 0.30f)]) { IsBank = true, HasRoof = false, Crowd = 0.62f };

    /// <summary>Three tiers all round, with a narrow gap between the sectors.</summary>
    private static StandLook[] Bowl(int sectors, Rgba seats, Rgba otherSeats)
    {
        var stands = new StandLook[sectors];
        var width = 360f / sectors;
        for (var i = 0; i < sectors; i++)
        {
            // Sectors meet beside the ends of the pitch, not behind the bowler's arm.
            var middle = i * width;
            stands[i] = new StandLook(
                middle - (width / 2) + 1.5f, middle + (width / 2) - 1.5f,
                [new(8, 1.5f, 17, 0.40f), new(20, 11.5f, 9, 0.52f), new(24, 20.5f, 18, 0.62f)])
            {
                Seats = i % 2 == 0 ? seats : otherSeats, RoofFront = -16, RoofSlope = 3.2f,
            };
        }
        return stands;
    }
}

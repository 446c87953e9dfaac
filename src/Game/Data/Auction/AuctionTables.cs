using System.Globalization;
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>Reads the auction's packaged tables.</summary>
public static class AuctionTables
{
    public const string Players = GameDataReader.kTournamentDataRootPath + "Auction_List";
    public const string SquadComposition = GameDataReader.kTournamentDataRootPath + "squad_composition";
    public const string Attractivity = GameDataReader.kTournamentDataRootPath + "attractivity";
    public const string LastSeason = GameDataReader.kTournamentDataRootPath + "RTM";

    private const int ColumnsOfGrade = 3;

    /// <summary>All the players for sale, in table order. Returns new objects each time, because sales modify them.</summary>
    public static IEnumerable<PlayerInAuction> ReadPlayers(World world) => Rows(world, Players).Select(static row => new PlayerInAuction
    {
        UID = row.Number(0),
        name = row.Text(1),
        captainProperty = row.Number(2),
        Nationality = row.Number(3),
        BattingHand = row.Number(4),
        BattingTechnique = row.Number(5),
        BattingTiming = row.Number(6),
        BattingAggression = row.Number(7),
        BatsmanType = row.Number(8),
        WicketKeeper = row.Number(9),
        KeepingSkill = row.Number(10),
        BowlingHand = row.Number(11),
        BowlingType = row.Number(12),
        BowlingSkill = row.Number(13),
        BowlingMovement = row.Number(14),
        BowlingAi = row.Number(15),
        FieldingRating = row.Number(16),
        HairType = row.Number(17),
        FaceMap = row.Number(18),
        FaceMesh = row.Number(19),
        JerseyNum = row.Number(20),
        playerType = (Player_Type)row.Number(21),
        category = (Player_Category)row.Number(22),
        battingOrder = (Batting_Order)row.Number(23),
        pool = row.Number(24),
        attractivity = row.Number(25),
        basePrice = row.Number(26),
        minPrice = row.Number(27),
        maxPrice = row.Number(28),
        RTM_TeamID = row.Number(29),
        fitness = row.Number(30),
    });

    /// <summary>How many players of each <see cref="Player_Category"/> a club wants, by team ID.</summary>
    public static Dictionary<int, List<SquadCompositionData>> ReadSquadCompositions(World world) => Rows(world, SquadComposition).ToDictionary(
        static row => row.Number(0),
        static row => Enum.GetValues<Player_Category>()
            .Select(category => new SquadCompositionData { category = (int)category, numOfPlayers = row.Number((int)category + 1) })
            .ToList());

    /// <summary>Each club's plan for each demand grade, by team ID.</summary>
    public static Dictionary<int, List<Attractivity_Data>> ReadAttractivities(World world) => Rows(world, Attractivity).ToDictionary(
        static row => row.Number(0),
        static row => Enumerable.Range(0, MAX_ATTRACTIVITY + 1).Select(grade => new Attractivity_Data
        {
            attractivity = grade,
            players_toBuy = row.Number((grade * ColumnsOfGrade) + 1),
            budget_allocated = row.Number((grade * ColumnsOfGrade) + 2),
            maxPrice = row.Number((grade * ColumnsOfGrade) + 3),
        }).ToList());

    public static IReadOnlyList<RetentionAndRTMData> ReadLastSeason(World world) =>
        world.Resources.Shared(LastSeason, () => DataTable.Read<RetentionAndRTMData>(world.Resources, LastSeason));

    /// <summary>The first non-empty line is the header.</summary>
    private static IEnumerable<Row> Rows(World world, string path) => world.Resources.Shared(path, () =>
        (world.Resources.ReadText(path) ?? throw new InvalidDataException($"{world.Resources.NameOf(path)}: the table is missing."))
            .Split('\n')
            .Where(static line => !string.IsNullOrWhiteSpace(line))
            .Skip(1)
            .Select(static line => new Row(line.Split(',')))
            .ToArray());

    private sealed record Row(string[] Fields)
    {
        public string Text(int column) => Fields.ElementAtOrDefault(column) ?? "";

        public int Number(int column) => int.TryParse(Text(column), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;
    }
}

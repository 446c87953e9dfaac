using System.Globalization;
using Serilog;

namespace Sulvaret.Game;

/// <summary>Reads a squad file: a header, then one player per line.</summary>
public static class SquadTable
{
    private const int Columns = 25;

    /// <summary>The packaged squad, shared by all worlds. If the file is missing, logs an error and returns an empty list.</summary>
    public static IReadOnlyList<PlayerDataBase.PlayerDetails> Of(World world, string path) => world.Resources.Shared(path, () =>
    {
        if (world.Resources.ReadText(path) is { } text)
        {
            return Parse(text, world.Resources.NameOf(path), world.Log);
        }
        world.Log.Error("The squad {File} is missing", world.Resources.NameOf(path));
        return [];
    });

    public static PlayerDataBase.PlayerDetails[] Parse(string text, string file, ILogger log)
    {
        var players = new List<PlayerDataBase.PlayerDetails>();
        var isHeaderRead = false;
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            if (string.IsNullOrWhiteSpace(line))
            {
                continue;
            }
            if (!isHeaderRead)
            {
                isHeaderRead = true;
                continue;
            }
            var fields = line.Split(',');
            if (fields.Length < Columns)
            {
                log.Warning("{File}:{Line}: {Fields} fields instead of {Columns}; the player is left out", file, number, fields.Length, Columns);
                continue;
            }
            players.Add(Player(fields));
        }
        return [.. players];
    }

    private static PlayerDataBase.PlayerDetails Player(string[] fields)
    {
        var column = 0;
        return new PlayerDataBase.PlayerDetails
        {
            ID = Next(),
            Name = fields[column++],
            CaptainPriority = Next(),
            Nationality = Next(),
            PlayerCategory = Next(),
            BattingHand = Next(),
            TestBattingPosition = Next(),
            ODIBattingPosition = Next(),
            T20BattingPosition = Next(),
            BattingTechnique = Next(),
            BattingTiming = Next(),
            BattingAggression = Next(),
            BatsmanType = Next(),
            WicketkeeperPriority = Next(),
            KeepingSkill = Next(),
            BowlingHand = Next(),
            BowlingType = Next(),
            BowlingSkill = Next(),
            BowlingMovement = Next(),
            BowlingAIType = Next(),
            FieldingRating = Next(),
            HairType = Next(),
            FaceMap = Next(),
            FaceMesh = Next(),
            JerseyNo = Next(),
        };

        int Next() => int.TryParse(fields[column++], NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;
    }
}

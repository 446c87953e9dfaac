using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Tables;

public class DifficultyDataTests
{
    private const string Levels = """
        [
          {"Type": "EASY", "RunRate": 6, "overs": [5, 20, 50], "AiRunRate": [7, 5, 4], "OldDifficulties": []},
          {"Type": "MEDIUM", "RunRate": 8, "overs": [5, 20, 50], "AiRunRate": [12, 9, 7],
           "OldDifficulties": [{"RunRate": 0.5}, {"RunRate": 1}, {"RunRate": 2}]}
        ]
        """;

    /// <summary>A level or match length that the table does not know takes the nearest, and nobody bats slower than six an over.</summary>
    [Theory]
    [InlineData("MEDIUM", 20, 9)]
    [InlineData("MEDIUM", 1, 12)]
    [InlineData("UNKNOWN", 40, 7)]
    [InlineData("EASY", 20, 6)]
    public void The_computer_aims_for_a_rate(string level, int overs, float expected)
    {
        using var world = new World(new WorldOptions { Resources = new MemoryResources { ["DifficultyData"] = Levels } });
        using var entry = world.Enter();
        Assert.Equal(expected, DifficultyData.Instance.GetAiRunRate(level, overs, 0));
    }

    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(0.6f, 1)]
    [InlineData(9, 2)]
    public void The_band_is_the_first_that_holds_the_rate(float ratio, float expected)
    {
        var bands = DataTable.Parse<Difficulty>(Levels)[1].OldDifficulties;
        Assert.Equal(expected, DifficultyData.Band(bands, ratio).runratepercentage);
    }
}

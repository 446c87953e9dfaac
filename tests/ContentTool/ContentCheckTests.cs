using Sulvaret.Engine.Resources;

namespace Sulvaret.ContentTool.Tests;

public class ContentCheckTests
{
    [Fact]
    public void The_shipped_content_has_no_faults() => Assert.Empty(ContentCheck.Run(ContentFolder.Find(), ContentCheck.All));

    /// <summary>Each fault is injected into the real content and must be reported with its file and line.</summary>
    [Theory]
    [InlineData("Data/TeamsInfo", "\"Abv\": \"ENG\"", "\"Abv\": \"XXX\"", "content/Data/TeamsInfo.json:3: ENG must be in this row")]
    [InlineData("Data/Squad_new/India", ",1,86,", ",0,86,", "content/Data/Squad_new/India.csv: the usual eleven cannot play: SELECT AT LEAST ONE KEEPER AND 5 BOWLERS")]
    [InlineData("Data/Squad_new/India", "37,P.", "1,P.", "content/Data/Squad_new/India.csv:2: P. Ambolkar: ")]
    [InlineData("Data/GamePlay/BowlerTypeData", "\"Speed Max\": 100", "\"Speed Max\": 140", "content/Data/GamePlay/BowlerTypeData.json:2: flight speeds must rise and stay at or below 100")]
    [InlineData("Data/GamePlay/BowlingAIInfo", "\"MinProgress\": 40", "\"MinProgress\": 45", "content/Data/GamePlay/BowlingAIInfo.json:4: nobody bowls between 40 and 45%")]
    [InlineData("Data/GamePlay/FielderRunningAnimLayout", "\"MinHeight\": 1,", "\"MinHeight\": 1.2,", "content/Data/GamePlay/FielderRunningAnimLayout.json:4: the band begins at 1.2 m")]
    [InlineData("Data/GamePlay/FieldingArrangement_AI", "\"Attacking1\":1", "\"Attacking1\":0", "content/Data/GamePlay/FieldingArrangement_AI.json: Attacking1: 0 fielders")]
    [InlineData("Data/GamePlay/JoyStick_Controls", "\"Direction\":3", "\"Direction\":", "content/Data/GamePlay/JoyStick_Controls.json:5: ")]
    [InlineData("DifficultyData", "\"Type\": \"MEDIUM\"", "\"Type\": \"MIDDLE\"", "content/DifficultyData.json:")]
    [InlineData("Data/Economy/GameEconomy", "\"tickets_10\"", "\"tickets_5\"", "content/Data/Economy/GameEconomy.json:17: a reward is repeated from an earlier level")]
    [InlineData("Data/Quiz/QuizSheet1", "\"Option 3\": \"11\"", "\"Option 3\": \"10\"", "content/Data/Quiz/QuizSheet1.json:2: two answers are the same")]
    [InlineData("Data/Quiz/QuizSheet1", "\"Ans\": \"3\", \"Info\": \"By agreement", "\"Ans\": \"5\", \"Info\": \"By agreement", "content/Data/Quiz/QuizSheet1.json:2: no answer has this number")]
    [InlineData("Data/Quiz/QuizSheet1", "\"Group\": \"1\", \"Question\": \"How many players may", "\"Question\": \"How many players may", "content/Data/Quiz/QuizSheet1.json:2: the group must be 1, 2 or 3")]
    [InlineData("Data/Quiz/QuizSheet1", "How many players may a side", "If everybody who was asked has turned up in time, how many of its players may a side", "content/Data/Quiz/QuizSheet1.json:2: the question does not fit")]
    [InlineData("Design/auction-newcomers", "442,Y.", "441,Y.", "content/Design/auction-newcomers.csv:3: Y. Sangamneri: ")]
    [InlineData("Speech/Lines", "auc_360\t", "auc_361\t", "content/Speech/Lines.tsv: there is no line \"auc_360\"")]
    [InlineData("Interface/ScoreStrip", "name=\"Overs\"", "name=\"Over\"", "content/Interface/ScoreStrip.xml:11: \"Progress\" has no child \"Overs\"")]
    [InlineData("Interface/Badges", "\"charge\": \"lotus\"", "\"charge\": \"lotos\"", "There is no VectorImage \"charge lotos\"")]
    [InlineData("Data/Tournaments/Tournaments", "\"KnockoutType\": 1, \"NoOfTeams\": 8, \"NoOfGroups\": 1, \"NoOfTeamsInKnockoutStageFromEachGroup\": 4, \"NoOfKnockoutMatches\": 4", "\"KnockoutType\": 1, \"NoOfTeams\": 8, \"NoOfGroups\": 1, \"NoOfTeamsInKnockoutStageFromEachGroup\": 4, \"NoOfKnockoutMatches\": 5", "content/Data/Tournaments/Tournaments.json:6: a match was not decided")]
    public void A_fault_is_reported_with_its_location(string path, string sound, string faulty, string expected)
    {
        var content = ContentFolder.Find();
        var text = content.ReadText(path)!;
        Assert.Contains(sound, text, StringComparison.Ordinal);
        // Skip the checks that take seconds to run. The test above covers them.
        var checks = ContentCheck.All.Where(check => check is not (GeneratedTablesCheck or BatTrackCheck or StrokeCheck));
        var faults = ContentCheck.Run(new MemoryResources(content) { [path] = text.Replace(sound, faulty, StringComparison.Ordinal) }, checks);
        Assert.Contains(faults, fault => fault.StartsWith(expected, StringComparison.Ordinal));
    }
}

namespace Sulvaret.ContentTool;

internal sealed class QuizCheck : IContentCheck
{
    private const string Path = QuizHandler.QuestionTable;

    // The longest texts that fit on the page.
    private const int LongestQuestion = 110;
    private const int LongestOption = 28;
    private const int LongestFact = 160;

    /// <summary>The minimum number of questions in each group, so that innings vary.</summary>
    private static readonly (string Group, int Least)[] Groups = [("1", 60), ("2", 50), ("3", 50)];

    public void Run(ContentReport report)
    {
        var rows = DataTable.Read<QuizHandler.QuizQuiestionsData>(report.Resources, Path);
        var (numbers, questions) = (new HashSet<string>(), new HashSet<string>(StringComparer.OrdinalIgnoreCase));
        for (var i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            Require(row.SerialNumber.Length > 0 && numbers.Add(row.SerialNumber), "the row needs a unique number");
            Require(questions.Add(row.Question), "the question is a duplicate");
            Require(Array.Exists(Groups, group => group.Group == row.Group), "the group must be 1, 2 or 3");
            Require(row.Answer is "1" or "2" or "3" or "4", "no answer has this number");
            Require(row.Options.Distinct(StringComparer.OrdinalIgnoreCase).Count() == row.Options.Count, "two answers are the same");
            Require(row.Question.Length is > 0 and <= LongestQuestion, "the question does not fit");
            Require(row.Options.All(static option => option.Length is > 0 and <= LongestOption), "an answer does not fit");
            Require(row.Info.Length is > 0 and <= LongestFact, "the fact does not fit");

            void Require(bool isSound, string why) => report.Require(isSound, Path, i, why);
        }
        foreach (var (group, least) in Groups)
        {
            var count = rows.Count(row => row.Group == group);
            if (count < least)
            {
                report.FaultInFile(Path, $"{count} questions in group {group} instead of {least} or more");
            }
            // Always pressing the same key must not give an advantage.
            var fullest = rows.Where(row => row.Group == group).CountBy(static row => row.Answer).Max(static place => place.Value);
            if (fullest > (count / 4) + 3)
            {
                report.FaultInFile(Path, $"in group {group} {fullest} of {count} correct answers are in the same position");
            }
        }
    }
}

namespace Sulvaret.ContentTool;

internal static class ContentCheck
{
    public static readonly IReadOnlyList<IContentCheck> All =
    [
        new GeneratedTablesCheck(),
        new BattingCheck(),
        new BowlingCheck(),
        new TakesCheck(),
        new StatesCheck(),
        new MotionCheck(),
        new BatTrackCheck(),
        new StrokeCheck(),
        new FieldsCheck(),
        new TeamsCheck(),
        new DifficultyCheck(),
        new PresentationCheck(),
        new TournamentsCheck(),
        new AuctionCheck(),
        new EconomyCheck(),
        new QuizCheck(),
        new InterfaceCheck(),
    ];

    /// <summary>Returns every fault with its file and line, or an empty list if there are none.</summary>
    public static IReadOnlyList<string> Run(IResourceStore resources, IEnumerable<IContentCheck> checks)
    {
        var report = new ContentReport(resources);
        foreach (var check in checks)
        {
            try
            {
                check.Run(report);
            }
            catch (InvalidDataException unreadable)
            {
                report.Fault(unreadable.Message);
            }
        }
        return [.. report.Faults.Distinct()];
    }
}

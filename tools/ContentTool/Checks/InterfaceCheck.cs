using Sulvaret.Engine.Interface;

namespace Sulvaret.ContentTool;

/// <summary>
/// Builds every layout to find elements that the code needs but the layout lacks. Also checks that every screen has its
/// answer buttons and every team has a badge.
/// </summary>
internal sealed class InterfaceCheck : IContentCheck
{
    private static readonly string[] Shared = ["Styles", "Icons", "AccountStyles", "ElevenStyles", "Statistics/Styles", "Tournaments/Styles", "Trophies", "Auction/Styles", "Quiz/Styles"];
    private static readonly string[] Rows = ["BowlingRow", "BowlerChoice", "SquadRow", "ReserveMan"];

    public void Run(ContentReport report)
    {
        using var world = new World(new WorldOptions { Resources = report.Resources });
        using var entry = world.Enter();
        // Components do not start under an inactive object, so the screens can be built without a match.
        var ground = new SceneObject("ground");
        ground.SetActive(false);
        foreach (var path in report.Resources.List("Interface").Where(static path => path.EndsWith(".xml", StringComparison.Ordinal)).Distinct())
        {
            var name = Path.ChangeExtension(path, null)["Interface/".Length..];
            if (!Shared.Contains(name))
            {
                Try(report, () => Layouts.Build(name, ground));
            }
        }
        Layouts.ServeScreens();
        world.Interface.Screens.Define(GameWorld.Screens);
        foreach (var screen in GameWorld.Screens)
        {
            Try(report, () => CheckAnswers(report, screen, world.Interface.Screens.Get<Element>(screen.Name).Object));
        }
        foreach (var row in Rows)
        {
            Try(report, () => Layouts.MakeCopy(row, ground));
        }
        foreach (var team in DataTable.Read<TeamInfo>(report.Resources, "Data/TeamsInfo"))
        {
            var badge = Badge.Of(team);
            Try(report, () => world.Interface.Styles.Icon(badge.Charge));
        }
    }

    /// <summary>A screen whose answer button is missing would block any match that is played automatically.</summary>
    private static void CheckAnswers(ContentReport report, ScreenRow screen, SceneObject root)
    {
        foreach (var answer in screen.Answers ?? [])
        {
            if (root.FindDescendant(answer)?.GetComponent<Button>() is null)
            {
                report.Fault($"Interface/{screen.Layout}: the screen {screen.Name} is answered by \"{answer}\", which is not one of its buttons");
            }
        }
    }

    private static void Try(ContentReport report, Action build)
    {
        try
        {
            build();
        }
        catch (LayoutException fault)
        {
            report.Fault(fault.Message);
        }
    }
}

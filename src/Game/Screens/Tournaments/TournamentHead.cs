using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The header of a cup's pages: the cup, the page and the current stage.</summary>
public sealed class TournamentHead : Component
{
    [Child("Stages")]
    private readonly SceneObject stages = null!;

    /// <param name="page">The page's name; empty for the cup's main page.</param>
    public void Show(TournamentFactory cup, string page = "")
    {
        Object.RequireComponent<Image>("Trophy").Vector = World.Interface.Styles.Icon(cup.getTraphyTexture());
        var name = cup.getTournamentName();
        Object.RequireComponent<Text>("Name").Write(Markup.Read(page.Length > 0 ? $"{name}  [Mute]{page}[/]" : name));
        stages.Clear();
        if (!cup.hasTournamentStarted())
        {
            return;
        }
        var course = new CupCourse(cup);
        foreach (var (i, stage) in course.Stages.Index())
        {
            var step = Layouts.MakeCopy("CupStage", stages);
            var isNow = i == course.Stage;
            step.Write("Name", stage, World.Interface.Styles.Color(isNow ? "Chalk" : "Mute"));
            step.FindChild("Bar")!.SetActive(isNow);
            step.RequireComponent<Element>().Width = 12 + (stage.Length * 15);
        }
    }
}

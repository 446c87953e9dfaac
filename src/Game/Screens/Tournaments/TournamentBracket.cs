using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The knockout bracket from left to right, with lines showing where each winner goes.</summary>
public sealed class TournamentBracket : Graphic
{
    private const float Gap = 60;
    private const float LineWidth = 4;

    // Cells narrower than this, as in a three-column bracket, need smaller text.
    private const float NarrowCell = 500;

    private static readonly Form Final = new(1, [new(0, 0.5f)]);
    private static readonly Form SemiFinals = new(2, [new(0, 0.21f, 2), new(0, 0.79f, 2), new(1, 0.5f)]);

    private static readonly Form QuarterFinals = new(3,
        [new(0, 0.115f, 4), new(0, 0.372f, 4), new(0, 0.628f, 5), new(0, 0.885f, 5), new(1, 0.243f, 6), new(1, 0.757f, 6), new(2, 0.5f)]);

    /// <summary>The top two sides get two chances to reach the final.</summary>
    private static readonly Form Qualifier = new(3, [new(0, 0.21f, 3), new(0, 0.79f, 2), new(1, 0.79f, 3), new(2, 0.5f)]);

    /// <summary>Each winner meets the next side up the table.</summary>
    private static readonly Form Ladder = new(3, [new(0, 0.82f, 1), new(1, 0.5f, 2), new(2, 0.18f)]);

    private readonly List<Element> cells = [];
    private Form? form;

    public void Show(TournamentFactory cup)
    {
        var matches = cup.getFixturesOfKnockoutStage();
        form = (cup.data!.knockoutType, matches.Count) switch
        {
            (_, 1) => Final,
            (TournamentFactory.KnockoutType.Bottom_To_Top_Qualifier, 3) => Ladder,
            (_, 3) => SemiFinals,
            (_, 4) => Qualifier,
            (_, 7) => QuarterFinals,
            _ => null,
        };
        Object.Clear();
        cells.Clear();
        if (form is null)
        {
            return;
        }
        var own = Object.RequireComponent<Element>();
        var (room, height) = (own.Width!.Value, own.Height!.Value);
        var width = form.Columns == 1 ? room / 2 : (room - (Gap * (form.Columns - 1))) / form.Columns;
        var course = new CupCourse(cup);
        foreach (var (place, match) in form.Places.Zip(matches))
        {
            var cell = Layouts.MakeCopy(width > NarrowCell ? "BracketCell" : "NarrowBracketCell", Object);
            cell.RequireComponent<TournamentFixtureEntry>().Show(course, match);
            // With four matches in a column there is no room for the result line; the scores are enough.
            cell.FindChild("Says")!.SetActive(form != QuarterFinals);
            var element = cell.RequireComponent<Element>();
            var left = form.Columns == 1 ? room / 4 : place.Column * (width + Gap);
            (element.Left, element.Width) = (left, width);
            element.Height = MathF.Min(element.Height!.Value, form.Places.Length > 4 ? (height / 4) - 16 : height);
            element.Top = (place.Middle * height) - (element.Height / 2);
            cells.Add(element);
        }
    }

    protected override void Draw(Brush brush, Area area)
    {
        if (form is null)
        {
            return;
        }
        var color = World.Interface.Styles.Color("Mute");
        for (var i = 0; i < cells.Count; i++)
        {
            if (form.Places[i].Next is not { } next)
            {
                continue;
            }
            var (from, to) = (cells[i].OwnBounds, cells[next].OwnBounds);
            var (start, end) = (new Vector2(from.Right, from.Centre.Y), new Vector2(to.X, to.Centre.Y));
            var bend = end.X - (Gap / 2);
            brush.Plate(new Area(start.X, start.Y - (LineWidth / 2), bend - start.X, LineWidth), color);
            brush.Plate(new Area(bend - (LineWidth / 2), MathF.Min(start.Y, end.Y) - (LineWidth / 2), LineWidth, MathF.Abs(end.Y - start.Y) + LineWidth), color);
            brush.Plate(new Area(bend, end.Y - (LineWidth / 2), end.X - bend, LineWidth), color);
        }
    }

    /// <param name="Middle">The cell's vertical centre, as a fraction of the height.</param>
    /// <param name="Next">The index of the match that the winner plays next.</param>
    private readonly record struct Place(int Column, float Middle, int? Next = null);

    private sealed record Form(int Columns, Place[] Places);
}

using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.TransitionController;

namespace Sulvaret.Game;

/// <summary>Draws the running wipe: the boards of the scoreboard slide over the picture, the news on the one in the middle.</summary>
public sealed class WipePicture : Graphic
{
    private const int Boards = 5;

    // Shares of the wipe's time. The picture behind changes half way.
    private const float EntryTime = 0.26f;
    private const float Delay = 0.035f;
    private const float ExitBegins = 0.6f;

    private const float LetterSize = 0.9f;

    private TextStyle lettering = null!;
    private Color board;
    private Color otherBoard;
    private Color plate;
    private Color wicket;
    private Color ink;
    private TransitionController? wipe;

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        lettering = styles.Text("strong");
        (board, otherBoard, plate, wicket, ink) =
            (styles.Color("Board"), styles.Color("Board2"), styles.Color("Chalk"), styles.Color("Ball"), styles.Color("Ink"));
    }

    protected override void Draw(Brush brush, Area area)
    {
        wipe ??= Object.GetComponentInParents<TransitionController>();
        if (wipe is not { isTransitionShowed: true } || WordOf(wipe.currentTransitionId) is not { } word)
        {
            return;
        }
        var height = area.Height / Boards;
        for (var i = 0; i < Boards; i++)
        {
            var isMiddle = i == Boards / 2;
            // The news comes last and goes last.
            var delay = Delay * (isMiddle ? Boards : i);
            var strip = new Area(area.X + (area.Width * PlaceAt(wipe, delay)), area.Y + (i * height), area.Width, height);
            var color = !isMiddle ? (i % 2 == 0 ? board : otherBoard) : wipe.currentTransitionId == TransitionId.Wicket ? wicket : plate;
            brush.Plate(strip, color);
            if (isMiddle)
            {
                brush.Write(word, lettering with { Size = height * LetterSize }, strip, Packing.Centre, ink);
            }
        }
    }

    /// <summary>Widths of the window to the right of its own place: -1 before it comes, 1 when it has gone.</summary>
    private static float PlaceAt(TransitionController wipe, float delay)
    {
        var entry = Math.Clamp((wipe.Progress - delay) / EntryTime, 0, 1);
        if (entry < 1 || EndsCovered(wipe.currentTransitionId))
        {
            return -MathF.Pow(1 - entry, 3);
        }
        return MathF.Pow(Math.Clamp((wipe.Progress - ExitBegins - delay) / (1 - ExitBegins - (Delay * Boards)), 0, 1), 3);
    }

    /// <summary>What follows these begins with their end, not in their middle.</summary>
    private static bool EndsCovered(TransitionId id) => id is TransitionId.ThirdUmpire or TransitionId.FreeHit;

    /// <summary>How he was out, in a word.</summary>
    private static string WordOf(BatsmanController.BattingStatus dismissal) => dismissal switch
    {
        BatsmanController.BattingStatus.kBowled => "BOWLED",
        BatsmanController.BattingStatus.kOutEdge or BatsmanController.BattingStatus.kCatchOut
            or BatsmanController.BattingStatus.kCaughtAndBowled => "CAUGHT",
        BatsmanController.BattingStatus.kLBW => "LEG BEFORE WICKET",
        BatsmanController.BattingStatus.kRunOut or BatsmanController.BattingStatus.kRunOutByKeeper => "RUN OUT",
        BatsmanController.BattingStatus.kStumped => "STUMPED",
        _ => "WICKET",
    };

    /// <summary>The short pause between two balls shows the ground and has no word.</summary>
    private static string? WordOf(TransitionId id) => id switch
    {
        TransitionId.Four => "FOUR",
        TransitionId.Six => "SIX",
        TransitionId.Wicket => WordOf(ReplayManager.Instance.replayData.outEvent),
        TransitionId.ThirdUmpire => "THIRD UMPIRE",
        TransitionId.Review => "REVIEW",
        TransitionId.FreeHit => "FREE HIT",
        _ => null,
    };
}

using System.Runtime.CompilerServices;

namespace Sulvaret.MonkeyTool;

/// <summary>Inspects the game after every frame: what it shows, whether it makes progress, and whether its books add up.</summary>
/// <param name="ledger">Null if the saves are forged, when the books need not add up.</param>
internal sealed partial class Watch(World world, Sight sight, Tally tally, Ledger? ledger, Action<string> fail)
{
    private readonly ConditionalWeakTable<object, object> known = [];
    private readonly HashSet<string> reported = [];
    private (SceneObject? Screen, bool IsMatch) top;
    private string place = "";
    private string progress = "";
    private double placeSince;
    private double lastLook;
    private double triedFor;
    private int looksWithoutFocus;
    private bool hasBegun;

    public bool IsStuck { get; private set; }

    private static GameManager Session => GameManager.Instance;

    private double Now => world.Clock.RealTime;

    /// <returns>The current <see cref="Sight.Place"/>.</returns>
    public string AfterFrame(bool isPurposeful)
    {
        var isLook = Now - lastLook >= 0.5;
        if (top != (top = (sight.Screens.TopObject, GamePlayController.Existing is not null)) || isLook)
        {
            NotePlace();
        }
        if (Session.IsLoading)
        {
            Require(Now - placeSince < 60, "DEAD END: loading for ever", isFatal: true);
            return place;
        }
        if (!hasBegun && ledger is { Possessions: { } before })
        {
            Require(before == Possessions(), $"BOOKS: a restart changed what the player has | {before} -> {Possessions()}");
        }
        hasBegun = true;
        CheckPayments();
        if (isLook)
        {
            LookForDeadEnd(isPurposeful ? Now - lastLook : 0);
            lastLook = Now;
            if (ledger is not null)
            {
                CheckMatch();
                CheckCup();
            }
            sight.Undrawable().ToList().ForEach(what => Require(false, $"PICTURE: {place} shows {what}"));
            if (world.Input.WindowSize.X >= 1280)
            {
                sight.CutTexts().ToList().ForEach(text => tally.Count(Sighting.CutOffText, $"{place}: {text}"));
            }
        }
        return place;
    }

    public void BeforeEnd() => ledger?.Possessions = Session.IsLoading ? null : Possessions();

    private void NotePlace()
    {
        if (sight.Place is var now && now != place)
        {
            // A page has no focus in its first frame.
            (place, placeSince, looksWithoutFocus) = (now, Now, 0);
            if (sight.Screens.IsOpen("Pause") && !Session.IsLoading)
            {
                Require(!GamePlayController.Instance.IsBallUnscored, "FLOW: the match is paused in the middle of a ball");
                Require(!GamePlayController.Instance.m_BowlerController.IsRunningUp, "FLOW: the match is paused in the run-up");
                Require(sight.Screens.Top!.Answers is [] || place is "ScoreCard" or "Simulating", $"FLOW: the match opens {place} over its pause");
            }
        }
        var root = sight.Screens.TopObject ?? GamePlayController.Existing?.m_UIInGameHUD?.Object;
        foreach (var button in (root?.GetComponentsBelow<Button>() ?? (place == "(hall)" ? sight.Buttons() : [])).Where(button => known.TryAdd(button, this)))
        {
            var name = sight.NameOf(button);
            tally.Count(Sighting.Button, name);
            button.Clicked += () => tally.Count(Sighting.PressedButton, name);
        }
    }

    private void LookForDeadEnd(double tried)
    {
        var innings = MatchInfo.Current?.CurrentInnings;
        var now = $"{place} {innings?.Score} {innings?.Overs} {(place == "(hall)" ? AuctionManager.Instance.Players.Count(static player => player.soldTo != -1 || player.soldType != default) : 0)} {GamePlayController.Existing?.m_BallController?.DeliveryNumber}";
        (triedFor, progress) = (now == progress && place != "Quiz" ? triedFor + tried : 0, now);
        if (triedFor > 90)
        {
            var match = GamePlayController.Existing;
            Require(false, $"DEAD END: nothing leads on from {place} | {progress} pace {world.Clock.TimeScale} paused {match?.mb_IsGamePaused}"
                + $" ball {match?.m_BallController?.m_CurrentBallState} bowler {match?.m_BowlerController?.m_BowlerDeliveryState} batting {Session.isUserBatting}", isFatal: true);
        }
        Require(place != "(nothing)" || Now - placeSince < 3, "DEAD END: nothing is on the screen", isFatal: true);
        var lacksFocus = world.HasViewer && sight.Screens.IsAnythingOpen && world.Interface.Focus is not { CanBePressed: true } && sight.Buttons().Exists(static button => button.CanBePressed);
        looksWithoutFocus = lacksFocus ? looksWithoutFocus + 1 : 0;
        Require(looksWithoutFocus < 4, $"DEAD END: no focus on {place}");
    }

    /// <summary>Reports a fault once a session. Anything after " | " is detail that differs from case to case.</summary>
    private void Require(bool condition, string fault, bool isFatal = false)
    {
        if (!condition && reported.Add(fault.Split(" | ")[0]))
        {
            fail(fault);
            IsStuck |= isFatal;
        }
    }
}

namespace Sulvaret.MonkeyTool;

/// <summary>How the monkey finds its way through the menus to its aim.</summary>
internal sealed partial class Hands
{
    /// <summary>Dialogs that would lose or end something; the monkey backs out of them while pursuing an aim.</summary>
    private static readonly string[] Losses = ["EXIT GAME", "LEAVE MATCH", "RESTART", "NEW "];

    private string AimsRow => memory.Aim switch
    {
        "TEST" or "SUPER OVER" => "QUICK MATCH",
        var aim when aim == Memory.Hall || Memory.Cups.Contains(aim) => "TOURNAMENTS",
        var aim => aim,
    };

    /// <summary>One step towards the aim. A new screen needs a row here only if it lies on the way to one.</summary>
    private IEnumerable<int> PursueAim(ScriptedPlayer player, bool hurries)
    {
        var place = sight.Place;
        switch (place)
        {
            case "(match)" when GamePlayController.Instance.checkFieldEnabled:
                // Play waits for as long as the batsman looks round the field.
                return Tap(Key.Escape);
            case "(match)" when GameManager.Instance.IsPlayerBowling && random.Next(30) == 0:
                return Tap(Key.F);
            case "(match)" when hurries && GamePlayController.Instance is { isMatchStarted: true, IsBeforeBall: true } && random.Next(6) > 0:
                return Tap(Key.Escape).Concat(Script(player, 4));
            case "(nets)" when (hurries || memory.Aim != Memory.Nets) && random.Next(40) == 0:
                return Tap(Key.Escape);
            case "(match)" or "(nets)" or "ThirdUmpire":
                // Stray presses free a scripted bowler who keeps missing his mark at low frame rates, and call for rash runs.
                var isAfterStroke = GamePlayController.Instance.m_BatsmanController is { mb_IsUserShotPlayed: true };
                return Script(player, 8).Concat(random.Next(isAfterStroke && memory.IsRash ? 4 : 40) == 0 ? Tap(Pick([Key.Space, Key.Space, Key.Space, Key.C, Key.Escape])) : []);
            case "(hall)" when sight.Auction!.isUserRtm:
                return Tap(Pick([Key.M, Key.L])).Concat(Wait(random.Next(40)));
            case "(hall)" when memory.Aim == Memory.Hall && random.Next(8) == 0:
                // Long enough to watch a sale to its end.
                return Wait(600);
            case "(hall)":
                return Tap(hurries ? Pick([Key.P, Key.S, Key.Space, Key.Space, memory.Aim == Memory.Hall ? Key.S : Key.T]) : Pick([Key.Space, Key.Space, Key.None, Key.S])).Concat(Wait(random.Next(40)));
            case "Loading" or "AdLoading" or "Video" or "(nothing)":
                return Wait(5);
        }
        LetGo();
        var buttons = sight.Buttons().FindAll(static button => button.CanBePressed);
        Button? Named(params string[] names) => names.Select(name => buttons.Find(button => button.Name == name)).FirstOrDefault(static button => button is not null);
        Button? Saying(string words) => buttons.Find(button => !button.IsChosen && button.Object.GetComponentsBelow<Text>().Exists(text => text.Value == words));
        if (place == "TournamentResult" && random.Next(2) == 0)
        {
            memory.ChangeAim(random);
        }
        var (isOnWay, isForHall) = (AimsRow == "TOURNAMENTS", memory.Aim == Memory.Hall);
        var choice = place switch
        {
            "MainMenu" => Named(AimsRow),
            "Tournaments" => Named(isForHall ? Memory.NameOf(AuctionManager.League.Tournament) : memory.Aim),
            "TournamentHub" when isForHall && random.Next(3) > 0 => Named("Btn_New"),
            "Pause" when GamePlayController.Instance.IsBeforeBall && random.Next(10) == 0 && Named("DECLARE") is { } declare => declare,
            "MatchSettings" when AimsRow == "QUICK MATCH" =>
                Saying("50") is null && Saying("20") is null && random.Next(8) > 0 ? Named("Btn_Next")
                : Saying(memory.Aim == "QUICK MATCH" ? memory.Overs : memory.Aim) ?? Named("Btn_Play"),
            "TournamentTeam" or "TournamentSeries" or "TournamentHub" or "TournamentCrusade" when isOnWay =>
                (place is "TournamentTeam" or "TournamentSeries" && random.Next(4) > 0 ? Saying(memory.Overs) : null) ?? Named("Btn_Play", "Btn_Next"),
            "TournamentResult" when isOnWay => Named(Pick(["Btn_Next", "Btn_New", "Btn_New", "Btn_Table", "Btn_Fixtures", "Btn_Leaders"])),
            "Pause" => hurries && GamePlayController.Instance.IsBeforeBall ? Named("SKIP AHEAD") : null,
            "SkipAhead" => random.Next(2) > 0 ? Named("Button_Innings", "Button_TestInnings") : buttons.Count > 0 ? Pick(buttons) : null,
            "Quiz" when memory.Aim == "QUIZ" && buttons.FindAll(static button => button.Name is not ("ExitButton" or "QuitButton")) is { Count: > 0 } answers => Pick(answers),
            "Quiz" => Named("QuitButton"),
            "Nets" or "NetsMen" when memory.Aim == Memory.Nets => Named("Btn_Next"),
            "NetsPause" or "FieldSetting" => buttons.Count > 0 ? Pick(buttons) : null,
            "Review" or "Revive" or "FollowOn" or "TossPanel" or "TossSelection" or "BatsmanSelection" or "MatchReward" or "LevelUp" when buttons.Count > 0 => Pick(buttons),
            _ when memory.Aim != "QUIZ" && sight.Screens.IsOpen("Quiz") && Named("LEAVE") is { } leave => leave,
            _ when isOnWay && sight.Screens.IsOpen("TournamentResult") && Named("START AGAIN") is { } startAgain => startAgain,
            _ when place.StartsWith("Dialog") && buttons.Count > 0 =>
                isForHall ? Named("START AGAIN") ?? Pick(buttons) : Losses.Any(place.Contains) ? null : Named("YES", "SKIP", "DECLARE", "START THE SEASON") ?? Pick(buttons),
            _ => sight.Screens.Answer is { } answer && buttons.Contains(answer) && sight.Screens.Top!.Name != "MatchSettings" ? answer : null,
        };
        return (choice is null ? Tap(Key.Escape) : Press(choice, isHasty: random.Next(12) == 0)).Concat(Wait(random.Next(1, 16)));
    }
}

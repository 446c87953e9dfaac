namespace Sulvaret.Game;

/// <summary>Broadcast graphics and inserts, each from the moment it appears.</summary>
internal static class BroadcastViews
{
    public static IEnumerable<View> All =>
    [
        new("ground-toss", "Who won the toss, on the grass", static () => OpenGround(innings: 0, over: 0)),
        new("ground-rate", "The run rate, on the grass", static () => OpenGround(innings: 0, over: 1)),
        new("ground-required", "The required rate, on the grass", static () => OpenGround(innings: 1, over: 1)),
        new("ground-needed", "Runs off balls, on the grass", static () => OpenGround(innings: 1, over: 3)),
        new("ground-league", "The same in a league, in a club's colours", static () =>
        {
            FirstOvers.Skip();
            GameManager.Instance.Start(new QuickMatch("INDORE STORM", "UDAIPUR KINGS").Setup with { Kind = MatchKind.OfCup(Defines.TournamentType.PREMIER_LEAGUE) });
            ScriptedMatch.PlayOn(static match => match.m_InfoOnGround.Object.FindChild("ScoreOnGroundCamera")!.IsActiveSelf);
        }),
        new("over-balls", "The balls of an over, before the next", static () => ScriptedMatch.Play(
            true, static match => match.World.Interface.Screens.IsOpen("BallTrackingBetweenOvers"), overs: 5)),
        new("over-partnership", "The partnerships after five overs", static () => ScriptedMatch.Play(
            true, static match => match.World.Interface.Screens.IsOpen("PartnershipBetweenOvers"), overs: 10)),
        new("card-bowler", "A bowler comes on against the player", static () => OpenCard(isBatting: true, static match => match.m_MatchInfo.CurrentInnings.TeamBallsFaced == 6)),
        new("card-own-bowler", "The player's bowler comes on", static () => OpenCard(isBatting: false, static match => match.m_MatchInfo.CurrentInnings.TeamBallsFaced == 6)),
        new("card-batsman", "A batsman comes in", static () => OpenCard(isBatting: true, static match => match.m_MatchInfo.CurrentInnings.TeamWickets > 0)),
        new("news-last-over", "The last over begins", static () => OpenNews("LAST OVER", innings: 0)),
        new("news-target", "What a chase is about", static () => OpenNews("TARGET", innings: 1)),
        new("news-partnership", "Fifty runs together", static () => OpenNews("PARTNERSHIP", innings: 0, overs: 20)),
        new("news-long", "The longest names beside a bowler who comes on", static () =>
        {
            OpenCard(isBatting: false, static _ => true);
            var screens = GamePlayController.Instance.m_UIInGameHUD.m_InGameScreens;
            screens.RequireComponent<Engine.Interface.Text>("PlayerCard/Card/Words/Name").Value = "D. HOBBLETHWAITE";
            screens.RequireComponent<UIMatchNews>("MatchNews").Show(new MatchNews("PARTNERSHIP", "150 (121)", "HOBBLETHWAITE 88   STRATHCARRON 62"));
        }),
    ];

    private static void OpenNews(string title, int innings, int overs = 8) => ScriptedMatch.Play(toss: false, match =>
        match.m_MatchInfo.currentInningsIndex == innings && match.m_UIInGameHUD.m_InGameScreens.FindChild("MatchNews/Plate") is { IsActiveSelf: true } plate
        && plate.FindDescendant("Title")!.RequireComponent<Engine.Interface.Text>().Value == title, overs: overs);

    private static void OpenCard(bool isBatting, Func<GamePlayController, bool> isThere) => ScriptedMatch.Play(isBatting, match =>
        match.m_UIInGameHUD.m_InGameScreens.FindChild("PlayerCard/Card")!.IsActiveSelf && isThere(match), overs: 5);

    private static void OpenGround(int innings, int over) => ScriptedMatch.Play(toss: false, match =>
        match.m_InfoOnGround.Object.FindChild("ScoreOnGroundCamera")!.IsActiveSelf && match.m_MatchInfo.currentInningsIndex == innings && match.m_MatchInfo.CurrentInnings.TeamBallsFaced == over * 6, overs: 5);
}

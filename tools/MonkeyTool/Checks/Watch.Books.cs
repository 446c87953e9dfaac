using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.MonkeyTool;

/// <summary>The sums that must hold in the wallet, on the scorecard and in a cup's table.</summary>
internal sealed partial class Watch
{
    private bool wasFixtureDecided;

    private static string Possessions()
    {
        var (wallet, career) = (EconomyHandler.Instance, Session.playerAnalytics.PlayerAnalyticsPref);
        var cups = MatchKind.All.Where(static kind => kind.Mode == Defines.GameMode.TOURNAMENT)
            .Select(static kind => TournamentFactory.Of(kind.Tournament).data?.fixtures.Count(static match => match.IsDecided));
        return $"player {LocalPlayers.Current} coins {wallet.Coins} tickets {wallet.Tickets} xp {wallet.XP} kit {StoreTransactionHandler.Instance.StoreTransactionDataPrefs.ProductsSKU.Count}"
            + $" matches {career.MatchesPlayed} won {career.MatchesWon} cups {string.Join(',', cups)} waiting {string.Join(',', WaitingMatch.All.Select(static match => match.Score).Order())}";
    }

    private void CheckPayments()
    {
        Require(ledger is null || EconomyHandler.Existing is null or { Coins: >= 0, Tickets: >= 0, XP: >= 0 }, "BOOKS: a balance is negative");
        if (ledger is null || GamePlayController.Existing is not { m_MatchInfo: { } info } match || Session.IsNets)
        {
            return;
        }
        var key = (LocalPlayers.Current, Session.Kind);
        if (info is { currentInningsIndex: 0, CurrentInnings.TeamBallsFaced: 0 })
        {
            ledger.Paid.Remove(key);
        }
        wasFixtureDecided = Session.GameMode == Defines.GameMode.TOURNAMENT && TournamentFactory.Instance.CurrentFixture is { IsDecided: true };
        if (known.TryAdd(match.Scorer, this))
        {
            match.Scorer.MatchEnded += outcome =>
            {
                tally.Count(Sighting.Event, $"match ended: {Session.Kind.Mode} {Session.Kind.Type}");
                Require(ledger.Paid.Add(key) && !wasFixtureDecided, $"BOOKS: a match is paid twice | {Session.Kind}");
                if (Session.GameMode == Defines.GameMode.TOURNAMENT)
                {
                    var fixture = TournamentFactory.Instance.CurrentFixture;
                    Require(fixture is not null && fixture.Involves(Session.opponentTeam) && (outcome.Winner is null || fixture.winner == outcome.Winner.TeamID), "BOOKS: the cup's result differs from the match's");
                }
            };
        }
    }

    private void CheckMatch()
    {
        if (GamePlayController.Existing is not { m_MatchInfo: { } match, isMatchStarted: true } || Session.IsNets)
        {
            return;
        }
        var innings = match.CurrentInnings;
        var isUsers = innings.teamId_Batting == match.userTeam;
        var (batsmen, bowlers) = isUsers ? (match.UserBatsmenStats, match.OpponentBowlerStats) : (match.OpponentBatsmenStats, match.UserBowlerStats);
        var card = $"{Session.Kind.Mode} innings {match.currentInningsIndex} {innings.Score} ({innings.Overs})";
        var outs = batsmen.Count(static player => player.batStatus > BattingStatus.kYetToBat);
        Require(batsmen.Sum(static player => player.runScored) + innings.Extras == innings.TotalRuns, $"BOOKS: the batsmen's runs do not add up | {card}");
        Require(bowlers.Sum(static player => player.ballsBowled) == innings.TeamBallsFaced, $"BOOKS: the bowlers' balls do not add up | {card}");
        Require(bowlers.Sum(static player => player.runsGiven) <= innings.TotalRuns, $"BOOKS: the bowlers conceded more runs than were scored | {card}");
        Require(outs == innings.TeamWickets && bowlers.Sum(static player => player.wicketTaken) <= outs, $"BOOKS: the wickets do not add up | {card}, {outs} out");
        Require(innings.TeamBallsFaced == 0 || match.Striker.ID != match.NonStriker.ID, $"BOOKS: one batsman is at both ends | {card}");
        Require(bowlers.Count(static player => player.ballsBowled % 6 != 0) <= 1, $"BOOKS: two bowlers share an over | {card}");
        if (!Session.IsTestMatch)
        {
            Require(innings.TeamBallsFaced <= Session.matchSettings.overs * 6, $"BOOKS: an innings is too long | {card}");
            Require(bowlers.Max(static player => player.ballsBowled) <= Session.matchSettings.maxOversPerBowler * 6, $"BOOKS: a bowler has too many overs | {card}");
        }
    }

    private void CheckCup()
    {
        if (TournamentFactory.Instance is not { data: { fixtures.Count: > 0 } cup } played)
        {
            return;
        }
        var league = cup.fixtures.FindAll(static match => match is { IsDecided: true, stage: TournamentFactory.TournamentStage.League });
        Require(
            cup.standings.TrueForAll(row => row.matchesPlayed == league.Count(match => match.Involves(row.Team)) && float.IsFinite(row.NetRunRate)
                && row.points == league.Where(match => match.Involves(row.Team)).Sum(match => match.winner == row.Team ? 2 : match.winner == TournamentFactory.MATCH_TIE ? 1 : 0)),
            $"BOOKS: a cup's table does not match its results | {cup.name}");
        if (place == "TournamentResult" && known.TryAdd(cup, this))
        {
            tally.Count(Sighting.Event, $"cup ended: {cup.name}{(cup.tournamentWinner == played.getUserTeam() ? ", won" : "")}");
        }
    }
}

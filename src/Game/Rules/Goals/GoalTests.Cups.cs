using static Sulvaret.Game.TournamentGoal;

namespace Sulvaret.Game;

public sealed partial class GoalTests
{
    // Thresholds for the auction league's goals.
    private const int MarqueePlayers = 4;
    private const int PoolPlayers = 7;
    private const int UncappedPlayers = 6;
    private const int PlayersAtBasePrice = 5;
    private const int OverseasPlayers = 6;
    private const int MostSpent = 6000;

    /// <summary>A cup goal counts only in its own cup, and only if the player won it.</summary>
    public static bool IsMet(TournamentGoal goal, GoalsData row, Defines.TournamentType wanted, CupResult cup) =>
        cup.IsWon && cup.Cup == wanted && (goal < Win_Tournament_Buy_4_Players_from_Marquee
            ? IsMet(goal, row.Params, cup)
            : cup.Auction is { } auction && IsMet(goal, cup, auction));

    private static bool IsMet(TournamentGoal goal, GoalParams wanted, CupResult cup) => goal switch
    {
        WinXTournament => true,
        Win3ConsectuiveMatchInTournamentX or Win5ConsectuiveMatchInTournamentX => cup.ConsecutiveWins >= wanted.MatchesToBeWon,
        WillAllMatchesInTournamentX => cup.ConsecutiveWins == cup.MatchesPlayed,
        Score500RunsInTournamentX => cup.TotalRuns >= wanted.TargetRuns,
        Score500RunsWithOneBatsmanInTournamentX => cup.MostRunsOfABatsman >= wanted.TargetRuns,
        Score3CenturiesInTournamentX => cup.Centuries >= wanted.Centuries,
        Score1CenturyWithOneBatsmanInTournamentX => cup.MostCenturiesOfABatsman >= wanted.Centuries,
        ScoreAtleastOne100RunsPartnershipInTournamentX => cup.BestPartnership >= wanted.TargetRuns,
        ScoreA100RunsOpeningPartnershipInTournamentX => cup.BestOpeningPartnership >= wanted.TargetRuns,
        MaintainAverage50RunsOpeningPartnershipInTournamentX => cup.AverageOpeningPartnership >= wanted.TargetRuns,
        GetThree5WicketHaulsInTournamentX => cup.FiveWicketHauls >= wanted.Fivers,
        GetThree5WicketHaulsWithOneBowlerInTournamentX => cup.MostFiveWicketHaulsOfABowler >= wanted.Fivers,
        _ => false,
    };

    private static bool IsMet(TournamentGoal goal, CupResult cup, CupResult.AuctionResult auction) => goal switch
    {
        Win_Tournament_Buy_4_Players_from_Marquee => auction.FromMarquee >= MarqueePlayers,
        Win_Tournament_Buy_7_Players_from_pool_1 => auction.FromFirstPool >= PoolPlayers,
        Win_Tournament_Team_Without_Marquee_player => auction.FromMarquee == 0,
        Win_Tournament_Buy_6_Uncapped_players => auction.Uncapped >= UncappedPlayers,
        Win_Tournament_Team_Purple_Cap_Holder => cup.HasMostRunsOfCup,
        Win_Tournament_Team_Orange_Cap_Holder => cup.HasMostWicketsOfCup,
        Win_Tournament_Spend_NotMoreThan_6000L => auction.Spent <= MostSpent,
        Win_Tournament_Buy_5_playersAtBasePrice => auction.AtBasePrice >= PlayersAtBasePrice,
        Win_Tournament_Use_All_RTM_cards => auction.CardsLeft == 0,
        Win_Tournament_Buy_8_Overseas_Players => auction.Overseas >= OverseasPlayers,
        _ => false,
    };
}

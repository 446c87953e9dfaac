namespace Sulvaret.Game;

/// <summary>All views by name. A view added here can be drawn with tools/shot.</summary>
public static class Catalogue
{
    public static readonly IReadOnlyList<View> Views =
    [
        .. MatchViews.All,
        .. VenueViews.All,
        .. FigureViews.All,
        .. HallViews.All,
        .. AuctionViews.All,
        .. FieldingViews.All,
        .. ControlViews.All,
        .. MenuViews.All,
        .. QuizViews.All,
        .. TournamentViews.All,
        .. ScreenViews.All,
        .. StatisticsViews.All,
        .. BroadcastViews.All,
        .. SceneViews.All,
        .. ReplayViews.All,
        .. UmpireViews.All,
        .. ReviewViews.All,
    ];

    public static View? Find(string name) => Views.FirstOrDefault(view => view.Name == name) ?? VenueViews.Of(name) ?? SceneViews.Of(name) ?? FigureViews.OfState(name);
}

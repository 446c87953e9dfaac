namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>True if a computer club would bid for the player at all. Its ceiling decides how high it goes.</summary>
    public bool canAiPlyerBid(int player, int team)
    {
        var (man, club) = (playerDB[player], getTeamData(team)!);
        if (!HasPlaceFor(team, man))
        {
            return false;
        }
        if (IsUnsoldRound && GapsOf(team).AreClosedBy(man))
        {
            return true;
        }
        return club.squadCompositionData[(int)man.category].numOfPlayers > 0
            && (IsUnsoldRound || club.attractivityData[man.attractivity].players_toBuy > 0)
            && (!man.IsOverseas || !SquadOf(team).Any(own => own.IsOverseas && own.attractivity == man.attractivity && own.category == man.category));
    }

    /// <summary>
    /// The most a club will pay for the player, give or take a random margin. In the regular pools that depends on its plan for his grade, in
    /// the unsold round on his expected price.
    /// </summary>
    public int CeilingOf(int team, PlayerInAuction man)
    {
        var whim = World.Random.Range(0, man.attractivity switch { 0 => 0.1f, 1 => 0.3f, _ => 0.4f });
        var ceiling = IsUnsoldRound ? (1 + whim) * (man.minPrice + man.maxPrice) / 2 : PlannedPrice(getTeamAttractivityData(team, man.attractivity), whim);
        return Math.Min((int)MathF.Ceiling(ceiling), MoneyToSpare(team, man));
    }

    public bool hasTeamMetMinimumRequirements(int team) => GapsOf(team).AreClosed;

    public bool isSquadFull(int team) => getPlayerBaughtCount(team) >= MAX_PLAYERS_IN_TEAM;

    private static float PlannedPrice(Attractivity_Data plan, float whim)
    {
        var share = plan.players_toBuy > 0 ? (1 + whim) * (plan.budget_allocated / plan.players_toBuy) : 0;
        return share <= plan.maxPrice ? share : (1 - whim) * plan.maxPrice;
    }
}

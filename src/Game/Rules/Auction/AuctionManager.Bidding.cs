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
            && club.attractivityData[man.attractivity].players_toBuy > 0
            && (!man.IsOverseas || !SquadOf(team).Any(own => own.IsOverseas && own.attractivity == man.attractivity && own.category == man.category));
    }

    /// <summary>The most a club will pay for the player, from its plan for his grade plus a random margin.</summary>
    public int CeilingOf(int team, PlayerInAuction man)
    {
        var plan = getTeamAttractivityData(team, man.attractivity);
        var whim = World.Random.Range(0, man.attractivity switch { 0 => 0.1f, 1 => 0.3f, _ => 0.4f });
        var wanted = plan.players_toBuy > 0 ? (1 + whim) * (plan.budget_allocated / plan.players_toBuy) : 0;
        var ceiling = (int)MathF.Ceiling(wanted <= plan.maxPrice ? wanted : (1 - whim) * plan.maxPrice);
        if (IsUnsoldRound && GapsOf(team).AreClosedBy(man))
        {
            ceiling = Math.Max(ceiling, man.basePrice);
        }
        return Math.Min(ceiling, MoneyToSpare(team, man));
    }

    public bool hasTeamMetMinimumRequirements(int team) => GapsOf(team).AreClosed;

    public bool isSquadFull(int team) => getPlayerBaughtCount(team) >= MAX_PLAYERS_IN_TEAM;
}

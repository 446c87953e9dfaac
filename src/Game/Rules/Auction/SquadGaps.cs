using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>What a club still needs for the minimum legal squad.</summary>
public readonly record struct SquadGaps(int Men, int Keepers, int Bowlers, int HomeBowlers)
{
    public const int FewestKeepers = 1;
    public const int FewestBowlers = 7;
    public const int FewestHomeBowlers = 3;

    public static SquadGaps Of(IEnumerable<PlayerInAuction> squad)
    {
        var gaps = new SquadGaps(MIN_PLAYER_IN_TEAM, FewestKeepers, FewestBowlers, FewestHomeBowlers);
        return squad.Aggregate(gaps, static (left, man) => left.After(man));
    }

    /// <summary>The minimum number of players still to be signed.</summary>
    public int Places => Math.Max(Men, Keepers + Math.Max(Bowlers, HomeBowlers));

    public bool AreClosed => Places == 0;

    /// <summary>True if signing the player would reduce the number still needed.</summary>
    public bool AreClosedBy(PlayerInAuction man) => After(man).Places < Places;

    public SquadGaps After(PlayerInAuction man) => new(
        Math.Max(0, Men - 1),
        Math.Max(0, Keepers - (man.IsKeeper ? 1 : 0)),
        Math.Max(0, Bowlers - (man.IsBowler ? 1 : 0)),
        Math.Max(0, HomeBowlers - (man is { IsBowler: true, IsOverseas: false } ? 1 : 0)));
}

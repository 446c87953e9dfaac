using System.Globalization;
using System.Text.Json.Nodes;

namespace Sulvaret.Game;

/// <summary>
/// The goals that run, one of each kind. An achieved one waits until its tickets are collected; any other gives way to the
/// next of its table when its time is up.
/// </summary>
public sealed class GameGoals : Manager<GameGoals>
{
    public const string MatchTable = "Data/Economy/MatchGoals";
    public const string MilestoneTable = "Data/Economy/MilestoneGoals";
    public const string TournamentTable = "Data/Economy/TournamentGoals";

    /// <summary>Coins for another goal before the time of this one is up.</summary>
    public const int PriceOfSkip = 300;

    // By kind.
    private static readonly int[] GoalRewards = [1, 3, 5];

    private IReadOnlyList<GoalsData>[] tables = [];
    private GoalsConfig goals = new();

    public static IEnumerable<GoalTypes> Kinds => Enum.GetValues<GoalTypes>();

    public GoalsData GetGoalData(GoalTypes kind)
    {
        var state = StateOf(kind);
        var row = tables[(int)TableOf(kind)][state.Goal];
        return IsOfCup(kind) ? row with { Description = string.Format(CultureInfo.InvariantCulture, row.Description, TournamentFactory.NameOf(state.Cup)) } : row;
    }

    /// <summary>It asks for a cup, not for a match.</summary>
    public bool IsOfCup(GoalTypes kind) => StateOf(kind).Cup != Defines.TournamentType.NONE;

    public GoalState StateOf(GoalTypes kind) => goals.Running[(int)kind];

    public int RewardOf(GoalTypes kind) => GoalRewards[(int)TableOf(kind)];

    public TimeSpan TimeLeft(GoalTypes kind) => StateOf(kind).End - Now is var left && left > TimeSpan.Zero ? left : TimeSpan.Zero;

    public int GetUnCollectedGoalsCount() => goals.Running.Count(static goal => goal is { IsAchieved: true, IsCollected: false });

    private DateTime Now => World.Calendar.GetUtcNow().UtcDateTime;

    /// <summary>Looks at the match that has ended. A goal that is achieved stays so.</summary>
    internal void UpdateGoalsStatus(MatchOutcome outcome)
    {
        var tests = new GoalTests(MatchInfo.Current!, outcome);
        foreach (var kind in Kinds)
        {
            var goal = StateOf(kind);
            goal.IsAchieved |= TableOf(kind) switch
            {
                GoalTypes.MatchGoal => tests.IsMet((MatchGoal)goal.Goal, GetGoalData(kind)),
                GoalTypes.MilestoneGoal => tests.IsMet((MilestoneGoal)goal.Goal, GetGoalData(kind)),
                _ => false,
            };
        }
        Save();
    }

    /// <summary>Looks at the cup that has ended.</summary>
    public void UpdateGoalsStatus(CupResult cup)
    {
        if (IsOfCup(GoalTypes.TournamentGoal))
        {
            var goal = StateOf(GoalTypes.TournamentGoal);
            goal.IsAchieved |= GoalTests.IsMet((TournamentGoal)goal.Goal, GetGoalData(GoalTypes.TournamentGoal), goal.Cup, cup);
            Save();
        }
    }

    /// <summary>A cup takes hours: the time of its goal does not run out before it is over.</summary>
    internal void HoldTime(Defines.TournamentType cup, bool isUnderWay)
    {
        foreach (var goal in goals.Running.Where(goal => goal.Cup == cup && goal.IsHeld != isUnderWay))
        {
            goal.IsHeld = isUnderWay;
            Save();
        }
    }

    /// <summary>Pays the tickets of an achieved goal, once.</summary>
    public void OnGoalRewardCollect(GoalTypes kind)
    {
        var goal = StateOf(kind);
        if (goal is not { IsAchieved: true, IsCollected: false })
        {
            return;
        }
        goal.IsCollected = true;
        Save();
        var tickets = RewardOf(kind);
        EconomyHandler.Instance.UpdateEconomy(EconomyHandler.EconomyType.Tickets, EconomyHandler.UpdationType.Increment, tickets, bSavePrefs: true);
        GameManager.Instance.showToastOnUiThread($"YOU HAVE BEEN REWARDED WITH {Counted.Of(tickets, "TICKET")}.", isNews: true);
    }

    /// <summary>Pays for the next goal at once.</summary>
    /// <returns>False when the player has too few coins, or has yet to collect this one.</returns>
    public bool SkipOrUnlockGoal(GoalTypes kind)
    {
        var wallet = EconomyHandler.Instance;
        if (StateOf(kind) is { IsAchieved: true, IsCollected: false } || wallet.Coins < PriceOfSkip)
        {
            return false;
        }
        wallet.UpdateEconomy(EconomyHandler.EconomyType.Coins, EconomyHandler.UpdationType.Decrement, PriceOfSkip, bSavePrefs: true);
        InitializeNextGoal(kind);
        return true;
    }

    /// <summary>Replaces goals whose time is up.</summary>
    public void ReplaceExpired()
    {
        foreach (var kind in Kinds)
        {
            if (StateOf(kind) is { IsAchieved: false, IsHeld: false } or { IsCollected: true } && TimeLeft(kind) == TimeSpan.Zero)
            {
                InitializeNextGoal(kind);
            }
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        tables = [.. new[] { MatchTable, MilestoneTable, TournamentTable }.Select(table => DataTable.Read<GoalsData>(World.Resources, table))];
        if (GoalsConfig.Record.Load() is { } saved)
        {
            goals = saved;
            return;
        }
        goals.Running = [Begin(GoalTypes.MatchGoal, 0), Begin(GoalTypes.MilestoneGoal, 0), BeginCup(0)];
        Save();
    }

    private void InitializeNextGoal(GoalTypes kind)
    {
        goals.Running[(int)kind] = kind == GoalTypes.TournamentGoal
            ? BeginCup(IsOfCup(kind) ? StateOf(kind).Goal + 1 : 0)
            : Begin(TableOf(kind), NextOf(kind));
        Save();
    }

    /// <summary>Nobody is given the same goal twice at once.</summary>
    private int NextOf(GoalTypes kind)
    {
        var rows = tables[(int)TableOf(kind)].Count;
        var next = (StateOf(kind).Goal + 1) % rows;
        return Kinds.Any(other => other != kind && TableOf(other) == TableOf(kind) && StateOf(other).Goal == next) ? (next + 1) % rows : next;
    }

    /// <summary>The table that a running goal is a row of.</summary>
    private GoalTypes TableOf(GoalTypes kind) => kind == GoalTypes.TournamentGoal && !IsOfCup(kind) ? GoalTypes.MatchGoal : kind;

    private GoalState BeginCup(int goal)
    {
        var cups = EconomyHandler.Instance.TournamentEconomyDatas;
        const int firstOfAuction = (int)TournamentGoal.Win_Tournament_Buy_4_Players_from_Marquee;
        goal %= tables[(int)GoalTypes.TournamentGoal].Count;
        var cup = goal >= firstOfAuction ? Defines.TournamentType.AUCTION_PREMIER_LEAGUE : (Defines.TournamentType)cups[World.Random.Range(0, cups.Count)].ID;
        return new GoalState { Goal = goal, End = Now.AddDays(3), Cup = cup, IsHeld = TournamentFactory.Of(cup).IsUnderWay };
    }

    private GoalState Begin(GoalTypes kind, int goal) => new() { Goal = goal, End = Now.AddDays(tables[(int)kind][goal].isTestMatchGoal ? 3 : 1) };

    private void Save() => GoalsConfig.Record.Save(goals);

    public sealed class GoalState
    {
        /// <summary>Row of its table.</summary>
        public int Goal;
        /// <summary>UTC.</summary>
        public DateTime End;
        public bool IsAchieved;
        public bool IsCollected;
        /// <summary>The one to be won; none for a goal of a match.</summary>
        public Defines.TournamentType Cup;
        /// <summary>The cup is under way.</summary>
        public bool IsHeld;
    }

    public sealed class GoalsConfig
    {
        public static readonly SavedRecord<GoalsConfig> Record = new(RecordScope.Player)
        {
            IsSound = static goals => goals.Running is
                [
                    { Goal: >= 0 and <= (int)MatchGoal.Bowl5MaidensIn10Overs, Cup: Defines.TournamentType.NONE },
                    { Goal: >= 0 and <= (int)MilestoneGoal.Test_BowlingMaster, Cup: Defines.TournamentType.NONE },
                    { Goal: >= 0 and <= (int)MatchGoal.Bowl5MaidensIn10Overs, Cup: Defines.TournamentType.NONE }
                        or { Goal: >= 0 and <= (int)TournamentGoal.Win_Tournament_Buy_8_Overseas_Players, Cup: > Defines.TournamentType.NONE },
                ],
            // Two goals ran at a time. The third is due at once.
            Upgrades = [static goals => goals["Running"]!.AsArray().Add(new JsonObject())],
        };

        /// <summary>By <see cref="GoalTypes"/>.</summary>
        public GoalState[] Running = [];
    }
}

namespace Sulvaret.Game;

/// <summary>
/// The goals that run, one of each kind. An achieved one waits until its tickets are collected; any other gives way to the
/// next of its table when its time is up.
/// </summary>
public sealed class GameGoals : Manager<GameGoals>
{
    public const string MatchTable = "Data/Economy/MatchGoals";
    public const string MilestoneTable = "Data/Economy/MilestoneGoals";

    /// <summary>Coins for another goal before the time of this one is up.</summary>
    public const int PriceOfSkip = 300;

    // By kind.
    private static readonly int[] GoalRewards = [1, 3];

    private IReadOnlyList<GoalsData>[] tables = [];
    private GoalsConfig goals = new();

    public static IEnumerable<GoalTypes> Kinds => Enum.GetValues<GoalTypes>();

    public GoalsData GetGoalData(GoalTypes kind) => tables[(int)kind][StateOf(kind).Goal];

    public GoalState StateOf(GoalTypes kind) => goals.Running[(int)kind];

    public static int RewardOf(GoalTypes kind) => GoalRewards[(int)kind];

    public TimeSpan TimeLeft(GoalTypes kind) => StateOf(kind).End - Now is var left && left > TimeSpan.Zero ? left : TimeSpan.Zero;

    public int GetUnCollectedGoalsCount() => goals.Running.Count(static goal => goal is { IsAchieved: true, IsCollected: false });

    private DateTime Now => World.Calendar.GetUtcNow().UtcDateTime;

    /// <summary>Looks at the match that has ended. A goal that is achieved stays so.</summary>
    internal void UpdateGoalsStatus(MatchOutcome outcome)
    {
        var tests = new GoalTests(MatchInfo.Current!, outcome);
        var (match, milestone) = (StateOf(GoalTypes.MatchGoal), StateOf(GoalTypes.MilestoneGoal));
        match.IsAchieved |= tests.IsMet((MatchGoal)match.Goal, GetGoalData(GoalTypes.MatchGoal));
        milestone.IsAchieved |= tests.IsMet((MilestoneGoal)milestone.Goal, GetGoalData(GoalTypes.MilestoneGoal));
        Save();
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
        GameManager.Instance.showToastOnUiThread($"YOU HAVE BEEN REWARDED WITH {tickets} {(tickets > 1 ? "TICKETS." : "TICKET.")}");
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
            if (StateOf(kind) is { IsAchieved: false } or { IsCollected: true } && TimeLeft(kind) == TimeSpan.Zero)
            {
                InitializeNextGoal(kind);
            }
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        tables = [DataTable.Read<GoalsData>(World.Resources, MatchTable), DataTable.Read<GoalsData>(World.Resources, MilestoneTable)];
        if (GoalsConfig.Record.Load() is { } saved)
        {
            goals = saved;
            return;
        }
        goals.Running = [.. Kinds.Select(kind => Begin(kind, 0))];
        Save();
    }

    private void InitializeNextGoal(GoalTypes kind)
    {
        goals.Running[(int)kind] = Begin(kind, (StateOf(kind).Goal + 1) % tables[(int)kind].Count);
        Save();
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
    }

    public sealed class GoalsConfig
    {
        public static readonly SavedRecord<GoalsConfig> Record = new(RecordScope.Player)
        {
            IsSound = static goals => goals.Running.Length == GoalRewards.Length
                && goals.Running is [{ Goal: >= 0 and <= (int)MatchGoal.Bowl5MaidensIn10Overs }, { Goal: >= 0 and <= (int)MilestoneGoal.Test_BowlingMaster }],
        };

        /// <summary>By <see cref="GoalTypes"/>.</summary>
        public GoalState[] Running = [];
    }
}

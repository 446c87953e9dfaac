namespace Sulvaret.Game;

/// <summary>Each cricketer's figures in his most recent matches involving the player.</summary>
public sealed class PlayerForm
{
    public static readonly SavedRecord<PlayerForm> Record = new(RecordScope.Player) { IsSound = static form => form.Matches.Values.All(static matches => matches is not null && !matches.Contains(null!)) };

    public const int MatchesKept = 5;

    /// <summary>By player ID, oldest first. Matches in which he neither batted nor bowled are left out.</summary>
    public Dictionary<int, List<PlayerDeed>> Matches = [];

    public IReadOnlyList<PlayerDeed> Of(int player) => Matches.GetValueOrDefault(player) ?? [];

    internal static void RecordMatch(MatchInfo match)
    {
        var form = Record.Load() ?? new PlayerForm();
        var deeds = new Dictionary<int, PlayerDeed>();
        for (var innings = 0; innings <= match.currentInningsIndex; innings++)
        {
            var sheet = new InningsSheet(match, innings);
            foreach (var batsman in sheet.Batsmen.Where(static batsman => batsman.batStatus != BatsmanController.BattingStatus.kYetToBat))
            {
                var deed = DeedOf(batsman.ID);
                deed.HasBatted = true;
                deed.IsNotOut = batsman.IsAtTheCrease;
                deed.Runs += batsman.runScored;
            }
            foreach (var bowler in sheet.Bowlers.Where(static bowler => bowler.ballsBowled > 0))
            {
                var deed = DeedOf(bowler.ID);
                deed.HasBowled = true;
                deed.Wickets += bowler.wicketTaken;
                deed.RunsGiven += bowler.runsGiven;
            }
        }
        foreach (var (player, deed) in deeds)
        {
            if (!form.Matches.TryGetValue(player, out var matches))
            {
                form.Matches[player] = matches = [];
            }
            matches.Add(deed);
            matches.RemoveRange(0, Math.Max(0, matches.Count - MatchesKept));
        }
        Record.Save(form);

        PlayerDeed DeedOf(int player) => deeds.TryGetValue(player, out var deed) ? deed : deeds[player] = new PlayerDeed();
    }
}

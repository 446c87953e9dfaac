namespace Sulvaret.Game;

/// <content>Cooldowns for frequent moments, so that their lines don't become annoying.</content>
public sealed partial class CommentaryManager
{
    private static readonly Dictionary<string, int> Rests = new()
    {
        ["Single"] = 8,
        ["Double"] = 3,
        ["SecondRun"] = 3,
        ["Defence"] = 6,
        ["StraightToFielder"] = 7,
        ["BallLeave"] = 7,
        ["WideBall"] = 2,
        ["HitOnBody"] = 6,
        ["HitSoftly"] = 6,
        ["SavedBoundary"] = 12,
        ["AppealNotOut"] = 2,
        ["GoodFielding_Runs"] = 12,
        ["RunOutChance"] = 18,
        ["WorstBowler"] = 60,
        ["WorstBowlerIsSlow"] = 60,
    };

    /// <summary>Number of deliveries scored, including wides and no-balls.</summary>
    private int ballsSeen;

    private bool IsRested(string moment) =>
        !Rests.TryGetValue(moment, out var rest) || HasRested(moment, rest);

    /// <summary>Cooldowns are doubled in a Test, because the match is so long.</summary>
    private bool HasRested(string moment, int balls) =>
        !lastHeard.TryGetValue(moment, out var heard) || ballsSeen - heard >= balls * (GameManager.Instance.IsTestMatch ? 2 : 1);
}

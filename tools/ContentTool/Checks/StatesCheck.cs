using Sulvaret.Engine.Animation;

namespace Sulvaret.ContentTool;

/// <summary>
/// Checks that every animation the match uses by name exists, raises the events that the match waits for, and ends.
/// </summary>
internal sealed class StatesCheck : IContentCheck
{
    private const float LeastRunIntoCrease = 1.4f;

    // These are in the lists but are never played.
    private static readonly string[] Unplayed = ["Trigger_MaxShot", "Max_Animations"];

    public void Run(ContentReport report)
    {
        var batsman = Check(report, "Batsman", ActorMotions.Batsman(report.Resources), BatsmanAnimationData.TriggerNames.Except(Unplayed));
        var fielder = Check(report, "Fielder", ActorMotions.Fielder(report.Resources), FielderController.AnimationTriggers);
        var keeper = Check(report, "Keeper", ActorMotions.Keeper(report.Resources), KeeperController.AnimationTriggers);
        var umpire = Check(report, "Umpire", ActorMotions.Umpire(report.Resources), UmpireController.m_AnimationTriggerNames);
        var bowling = ActorMotions.Bowler(report.Resources);
        Check(report, "Bowler", bowling, BowlerController.AnimationTriggers);
        Check(report, "Stumps", ActorMotions.Stumps(report.Resources), Stumps.TriggerNames);

        CheckReleases(report, bowling);

        // Without these events no ball is bowled, no throw leaves a hand and no signal ends.
        Reports(report, "Batsman", batsman, state => state.Name.StartsWith("Stance", StringComparison.Ordinal) && state.Name != "Stance", null);
        Reports(report, "Fielder", fielder, state => state.Name.StartsWith("Throw", StringComparison.Ordinal), 0);
        Reports(report, "Keeper", keeper, state => state.Clip.Name.StartsWith("keep_dive", StringComparison.Ordinal), 1);
        var signals = UmpireController.m_AnimationTriggerNames
            .Where((_, index) => (UmpireController.Animationindex)index is <= UmpireController.Animationindex.kThirdUmpire
                or UmpireController.Animationindex.kWideBall or UmpireController.Animationindex.kLegBye
                or UmpireController.Animationindex.kDeadBall or UmpireController.Animationindex.kStrategicTimeout)
            .Select(trigger => umpire.Triggers.GetValueOrDefault(trigger)).ToHashSet();
        Reports(report, "Umpire", umpire, state => signals.Contains(state.Name), null);
        foreach (var idle in umpire.States.Where(state => !signals.Contains(state.Name) && state.Clip.Events.Length > 0))
        {
            Fault(report, "Umpire", $"{idle.Name} is not a signal and must not raise events");
        }
        if (batsman.Find("RBW_RunStopStand")?.Clip.RootAt(1).Z < LeastRunIntoCrease)
        {
            Fault(report, "Batsman", $"RBW_RunStopStand must travel {LeastRunIntoCrease} m, or the run does not count");
        }
    }

    /// <summary>The ball is released on its own timer, so the arm must be at the top at that moment.</summary>
    private static void CheckReleases(ContentReport report, ActorMotions bowling)
    {
        const float oneStep = 0.008f;
        foreach (var runUp in bowling.Controller.States.Select(bowling.Of).Where(motion => motion.ClipStart > 0))
        {
            var release = BowlerController.ReleaseTimeOf(runUp.State.Replace("_L", "", StringComparison.Ordinal));
            if (MathF.Abs(runUp.Hit!.Value - release) > oneStep)
            {
                Fault(report, "Bowler", $"{runUp.State} must release the ball after {release:F3} s");
            }
        }
    }

    private static AnimatorController Check(ContentReport report, string actor, ActorMotions motions, IEnumerable<string> triggers)
    {
        foreach (var trigger in triggers.Distinct().Where(trigger => !motions.Controller.Triggers.ContainsKey(trigger)))
        {
            Fault(report, actor, $"no state handles {trigger}");
        }
        return motions.Controller;
    }

    private static void Reports(ContentReport report, string actor, AnimatorController controller, Func<AnimationState, bool> which, int? parameter)
    {
        foreach (var state in controller.States.Where(which).Where(state => state.Clip.Events.All(passed => passed.Parameter != parameter)))
        {
            Fault(report, actor, $"{state.Name} must raise {parameter?.ToString() ?? "its end"}");
        }
    }

    private static void Fault(ContentReport report, string actor, string why) => report.FaultInFile("Clips/States/" + actor, why);
}

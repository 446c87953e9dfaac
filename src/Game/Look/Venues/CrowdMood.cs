namespace Sulvaret.Game;

/// <summary>Brings the crowd to its feet for boundaries and wickets, and lets it settle again.</summary>
internal sealed class CrowdMood(VenueArt art) : Component, IFrameStep
{
    private const float Calm = 0.16f;
    private const float SecondsToSettle = 5;

    private (int Innings, int Runs, int Wickets) last;
    private float excitement = Calm;

    public void FrameStep()
    {
        if (MatchInfo.Current is { } match)
        {
            var now = (match.currentInningsIndex, match.CurrentInnings.TotalRuns, match.CurrentInnings.TeamWickets);
            if (now != last)
            {
                excitement = MathF.Max(excitement, FeelAbout(now));
                last = now;
            }
        }
        // Use real time so that the crowd isn't affected by slow motion.
        excitement = Calm + ((excitement - Calm) * MathF.Exp(-World.Clock.RealFrameTime / SecondsToSettle));
        art.Excitement = excitement;
    }

    private float FeelAbout((int Innings, int Runs, int Wickets) now)
    {
        if (now.Innings != last.Innings)
        {
            return Calm;
        }
        return now.Wickets > last.Wickets ? 0.95f : (now.Runs - last.Runs) switch
        {
            >= 6 => 1,
            >= 4 => 0.85f,
            _ => Calm,
        };
    }
}

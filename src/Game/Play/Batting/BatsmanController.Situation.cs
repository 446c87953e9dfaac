namespace Sulvaret.Game;

// How the computer's batsmen read the match. Aggression is decided twice: what the innings still needs determines which shots are
// available, and how it has gone so far determines which of those are preferred.
public partial class BatsmanController
{
    // Aggression levels, from cautious to wild.
    private const int CautiousCase = 1;
    private const int SteadyCase = 2;
    private const int HurriedCase = 3;
    private const int WildCase = 4;

    private const int WicketsToSpare = 6;

    /// <summary>Balls that a chasing side aims to have to spare.</summary>
    private const int ChaseInHand = 18;

    /// <summary>Overs.</summary>
    private const int LongestShortMatch = 20;

    /// <summary>In a match of this many overs or fewer, every over is played the same way.</summary>
    private const int LongestDash = 2;

    /// <summary>The first ten overs.</summary>
    private const int OpeningBalls = 60;

    /// <summary>A Test side scoring below this run rate after ten overs is crawling.</summary>
    private const float CrawlingRate = 2;

    // Run rates. The side hits out once it needs DesperateRate, and keeps going until it needs less than CalmedRate.
    private const float DesperateRate = 12;
    private const float CalmedRate = 9;

    // The highest run rates a side will chase in the fourth innings of a Test: normally, and with most of its batsmen out.
    private const float HighestChasedRate = 4.5f;
    private const float LastMensRate = 3;

    /// <summary>Late in the innings, a side this far behind its target rate speeds up.</summary>
    private const float FarBehind = 3;

    /// <summary>A side within this much of its target rate bats normally.</summary>
    private const float NearEnough = 2;

    /// <summary>The innings counts as late once only this percentage of it remains.</summary>
    private const float LateInInnings = 40;

    /// <summary>A good start is only recognised once no more than this percentage of the innings remains.</summary>
    private const float FirstRushIsOver = 65;

    /// <summary>Only fielders closer than this to the middle of the pitch count towards a packed field.</summary>
    private const float PackedFieldRadius = 40.432f;

    private static bool HasNothingToLose =>
        Session.GameMode == Defines.GameMode.SUPER_OVER || GamePlayController.Instance.m_BowlerController.mb_IsFreeHit;

    /// <summary>The computer's target run rate.</summary>
    private static float AimedRate
    {
        get
        {
            var (overs, pace) = (Session.matchSettings.overs, MatchState.getCurrentRunRate());
            var rate = DifficultyData.Instance.GetAiRunRate(Session.Level, overs, pace);
            return overs is > LongestDash and <= LongestShortMatch && IsFlying ? MathF.Max(rate, pace + 1) : rate;
        }
    }

    /// <summary>True if the side batting first has wickets in hand after its start, and so should keep accelerating.</summary>
    private static bool IsFlying =>
        MatchState is { currentInningsIndex: 0 } state && PercentLeft <= FirstRushIsOver
        && state.CurrentInnings.TeamWickets <= (100 - PercentLeft) / 18;

    private static bool IsSideCrawling => MatchState.CurrentInnings.TeamBallsFaced >= 60 && MatchState.getCurrentRunRate() < CrawlingRate;

    /// <summary>Percentage of the innings remaining.</summary>
    private static float PercentLeft =>
        (1 - (MatchState.CurrentInnings.TeamBallsFaced / 6f / MatchState.OversOfInnings(MatchState.currentInningsIndex))) * 100;

    /// <summary>How urgent a limited-overs innings is, from 1 (no hurry) to 4 (hit everything).</summary>
    public int getAIBattingCaseIndex()
    {
        var state = MatchState;
        var innings = state.CurrentInnings;
        var isFirstInnings = state.currentInningsIndex == 0;
        var overs = MatchState.OversOfInnings(state.currentInningsIndex);
        var balls = innings.TeamBallsFaced;
        var ballsLeft = (6 * overs) - balls;
        if (ballsLeft <= 1 || HasNothingToLose)
        {
            return WildCase;
        }

        var rate = AimedRate;
        var goal = isFirstInnings ? rate * overs : MathF.Min(rate * overs, MatchState.ScoreToBeat) + 1;
        var isLong = overs > LongestShortMatch;
        var isShortChase = !isFirstInnings && overs is > LongestDash and <= LongestShortMatch;
        // A chasing side aims to win with a few balls to spare.
        var spare = isShortChase ? MathF.Min(ChaseInHand, ballsLeft / 4f) : 0;
        var required = MathF.Round((goal - innings.TotalRuns) / (ballsLeft - spare) * 6, 2);
        var situation = required switch
        {
            < 3 when !isShortChase || innings.TeamWickets > WicketsToSpare => CautiousCase,
            // In a long innings, preserve wickets through the middle overs while the score is on course.
            < 5.8f when isLong && isFirstInnings && balls >= OpeningBalls => CautiousCase,
            // A long chase cannot leave its runs to the end.
            < 8 when isFirstInnings || overs <= LongestShortMatch || required < 6.5f => SteadyCase,
            < 13 => HurriedCase,
            _ => WildCase,
        };
        if (balls < 6 && overs is not (2 or 5))
        {
            situation = GetOnStrikeBatsmanStats().batsmanType is BatsmanType.Defensive or BatsmanType.Balanced ? CautiousCase : SteadyCase;
        }
        // With wickets in hand, hit out at the end of the innings, unless the chase is as good as won.
        if ((isFirstInnings || situation >= (isShortChase ? SteadyCase : HurriedCase)) && innings.TeamWickets <= WicketsToSpare && ballsLeft <= overs * 6 / (isLong ? 6 : 4))
        {
            return WildCase;
        }
        return ballsLeft <= 6 ? Math.Max(situation, HurriedCase) : situation;
    }

    /// <summary>The preferred aggression, from the side's run rate so far. Uses the same 1 to 4 scale as the urgency.</summary>
    private int PreferredCase()
    {
        if (HasNothingToLose)
        {
            return WildCase;
        }
        var innings = MatchState.CurrentInnings;
        var pace = MatchState.getCurrentRunRate();
        var aim = AimedRate;
        innings.executeCaseIIITillRR9 = aim >= DesperateRate || (innings.executeCaseIIITillRR9 && aim >= CalmedRate);

        if (innings.TeamBallsFaced < 6 || (aim >= pace && aim <= pace + NearEnough))
        {
            return SteadyCase;
        }
        if (innings.executeCaseIIITillRR9)
        {
            return IsFieldPacked() && Session.Level is not ("EASY" or "VERY EASY") ? WildCase : HurriedCase;
        }
        var left = PercentLeft;
        var isCautious = innings.isAIWicketFall && left <= innings.startingProgressForCaseI && left > innings.endingProgressForCaseI;
        if (aim < pace || isCautious)
        {
            return CautiousCase;
        }
        return aim - FarBehind >= pace && left <= LateInInnings ? HurriedCase : SteadyCase;
    }

    internal bool IsInNoHurry() => getAIBattingCaseIndex() <= SteadyCase;

    /// <summary>True in the fourth innings of a Test if the target is out of reach and the side can only bat out time.</summary>
    private static bool IsPlayingForDraw
    {
        get
        {
            var match = MatchState;
            if (match.currentInningsIndex != 3)
            {
                return false;
            }
            var batting = match.CurrentInnings.teamId_Batting;
            var needed = match.getTeamRuns(match.OpponentOf(batting)) - match.getTeamRuns(batting) + 1;
            var overs = MatchInfo.TestOvers - match.getTotalOversBowled();
            return needed > overs * (match.CurrentInnings.TeamWickets >= WicketsToSpare ? LastMensRate : HighestChasedRate);
        }
    }

    /// <summary>How freely the striker plays in a Test, from 1 (just in) to 5 (the side is crawling).</summary>
    public int getTestBattingCase()
    {
        if (IsPlayingForDraw)
        {
            return 1;
        }
        if (IsSideCrawling)
        {
            return 5;
        }
        var batsman = GetOnStrikeBatsmanStats();
        var isTopOrder = batsman.battingPosition <= 2;
        if (batsman.runScored <= 5 && batsman.ballFaced <= (isTopOrder ? 8 : 15))
        {
            return 1;
        }
        return getBatsmanConfidence(mi_OnStrikeIndex) switch
        {
            < 70 => 1,
            < 190 => 2,
            _ => 3,
        };
    }

    public int getTestBattingCaseNonStriker()
    {
        var batsman = GetNonStrikeBatsmanStats();
        if (batsman.runScored <= 5 && batsman.ballFaced < 16)
        {
            return 1;
        }
        return getBatsmanConfidence(1 - mi_OnStrikeIndex) switch
        {
            < 30 => 2,
            < 100 => 3,
            _ => 4,
        };
    }

    /// <summary>Grows with every ball faced and every run.</summary>
    public float getBatsmanConfidence(int index, bool isForMeter = false)
    {
        if (!isForMeter && !IsPlayerBatting && IsSideCrawling)
        {
            return 100;
        }
        var batsman = m_BatsmenStats[index];
        return (batsman.ballFaced * Defines.confidencePerBall) + (batsman.runScored * Defines.confidencePerRun);
    }

    /// <summary>True if five or more fielders are in close on the same side.</summary>
    private static bool IsFieldPacked()
    {
        var (left, right) = (0, 0);
        foreach (var fielder in GamePlayController.Instance.m_FieldingManager.m_Fielders)
        {
            var position = fielder.Transform.Position;
            if (GroundPlan.FromMiddle(position) <= PackedFieldRadius)
            {
                _ = position.X > 0 ? right++ : left++;
            }
        }
        return right >= 5 || left >= 5;
    }

    /// <summary>Makes the computer cautious for a fifth of the innings after a wicket, unless the innings is nearly over.</summary>
    private void HandleAIWicketFallen()
    {
        float overs = MatchState.OversOfInnings(MatchState.currentInningsIndex);
        var innings = MatchState.CurrentInnings;
        var left = PercentLeft;
        if (left < 30)
        {
            return;
        }
        innings.startingProgressForCaseI = left;
        var until = MathF.Min((innings.TeamBallsFaced + (int)(overs * 0.2f * 6)) / 6f, overs * 0.6f);
        innings.endingProgressForCaseI = (1 - (until / overs)) * 100;
        innings.isAIWicketFall |= left > innings.endingProgressForCaseI && innings.endingProgressForCaseI >= 30;
    }
}

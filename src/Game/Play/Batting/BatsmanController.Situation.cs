namespace Sulvaret.Game;

// How the computer's batsmen read the match. They ask twice how bold to be: what the innings still needs decides which
// shots come into question, and how it has gone so far which of these they like best.
public partial class BatsmanController
{
    // Cases, from careful to wild.
    private const int CautiousCase = 1;
    private const int SteadyCase = 2;
    private const int HurriedCase = 3;
    private const int WildCase = 4;

    private const int WicketsToSpare = 6;

    /// <summary>Balls.</summary>
    private const int ChaseInHand = 18;

    /// <summary>Overs.</summary>
    private const int LongestShortMatch = 20;

    /// <summary>Overs of a match so short that every over counts alike.</summary>
    private const int LongestDash = 2;

    /// <summary>The first ten overs, with few men out.</summary>
    private const int OpeningBalls = 60;

    /// <summary>After ten overs at less than this a test side crawls.</summary>
    private const float CrawlingRate = 2;

    // Runs an over. From the first on his side hits out, until it needs less than the second.
    private const float DesperateRate = 12;
    private const float CalmedRate = 9;

    // Runs an over that a test side still tries for in the last innings, and once most of its batsmen are out.
    private const float HighestChasedRate = 4.5f;
    private const float LastMensRate = 3;

    /// <summary>A side this far behind the rate that it aims for hurries, once it is late enough.</summary>
    private const float FarBehind = 3;

    /// <summary>A side no more than this behind the rate that it aims for plays as it likes.</summary>
    private const float NearEnough = 2;

    /// <summary>Share of the innings still to come, in per cent, from which on it is late.</summary>
    private const float LateInInnings = 40;

    /// <summary>Per cent still to come from which on a good start shows.</summary>
    private const float FirstRushIsOver = 65;

    /// <summary>Fielders closer than this to the middle of the pitch pack the field.</summary>
    private const float PackedFieldRadius = 40.432f;

    /// <summary>Runs an over the computer aims for in the first innings.</summary>
    public float requiredRunrate;

    // After a wicket his side is careful for a while; its bounds are per cent of the innings still to come.
    public bool mb_IsAIWicketFall;
    public float mf_StartingProgressForCaseI;
    public float mf_EndingProgressForCaseI;

    /// <summary>His side hits out, until the rate that it needs is calm again.</summary>
    public bool mb_ExecuteCaseIIITillRR9;

    private static bool HasNothingToLose =>
        Session.GameMode == Defines.GameMode.SUPER_OVER || GamePlayController.Instance.m_BowlerController.mb_IsFreeHit;

    /// <summary>Runs an over that the computer aims for.</summary>
    private static float AimedRate
    {
        get
        {
            var (overs, pace) = (Session.matchSettings.overs, MatchState.getCurrentRunRate());
            var rate = DifficultyData.Instance.GetAiRunRate(Session.Level, overs, pace);
            return overs is > LongestDash and <= LongestShortMatch && IsFlying ? MathF.Max(rate, pace + 1) : rate;
        }
    }

    /// <summary>A side that sets a score does not rest on a good start while its wickets last.</summary>
    private static bool IsFlying =>
        MatchState is { currentInningsIndex: 0 } state && PercentLeft <= FirstRushIsOver
        && state.CurrentInnings.TeamWickets <= (100 - PercentLeft) / 18;

    private static bool IsSideCrawling => MatchState.CurrentInnings.TeamBallsFaced >= 60 && MatchState.getCurrentRunRate() < CrawlingRate;

    /// <summary>Share of the innings still to come, in per cent.</summary>
    private static float PercentLeft =>
        (1 - (MatchState.CurrentInnings.TeamBallsFaced / 6f / MatchState.OversOfInnings(MatchState.currentInningsIndex))) * 100;

    /// <summary>How urgent a limited-overs innings is, from 1 (no hurry) to 4 (hit everything).</summary>
    public int getAIBattingCaseIndex()
    {
        var state = MatchState;
        var innings = state.CurrentInnings;
        mb_IsAIWicketFall = innings.isAIWicketFall;
        mf_StartingProgressForCaseI = innings.startingProgressForCaseI;
        mf_EndingProgressForCaseI = innings.endingProgressForCaseI;
        mb_ExecuteCaseIIITillRR9 = innings.executeCaseIIITillRR9;

        var isFirstInnings = state.currentInningsIndex == 0;
        var overs = MatchState.OversOfInnings(state.currentInningsIndex);
        var balls = innings.TeamBallsFaced;
        var ballsLeft = (6 * overs) - balls;
        if (ballsLeft <= 1 || HasNothingToLose)
        {
            return WildCase;
        }

        var rate = AimedRate;
        if (isFirstInnings)
        {
            requiredRunrate = rate;
        }
        var goal = isFirstInnings ? rate * overs : MathF.Min(rate * overs, MatchState.ScoreToBeat) + 1;
        var isLong = overs > LongestShortMatch;
        var isShortChase = !isFirstInnings && overs is > LongestDash and <= LongestShortMatch;
        // Who chases wants to be home before the last balls.
        var spare = isShortChase ? MathF.Min(ChaseInHand, ballsLeft / 4f) : 0;
        var required = MathF.Round((goal - innings.TotalRuns) / (ballsLeft - spare) * 6, 2);
        var situation = required switch
        {
            < 3 when !isShortChase || innings.TeamWickets > WicketsToSpare => CautiousCase,
            // Wickets have to last: a long innings rests between its opening and its end while its score is on course.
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
        // A side with wickets in hand spends them at the end of the innings, unless its chase is as good as won.
        if ((isFirstInnings || situation >= (isShortChase ? SteadyCase : HurriedCase)) && innings.TeamWickets <= WicketsToSpare && ballsLeft <= overs * 6 / (isLong ? 6 : 4))
        {
            return WildCase;
        }
        return ballsLeft <= 6 ? Math.Max(situation, HurriedCase) : situation;
    }

    /// <summary>How bold he likes to be, by the pace of his side so far; counted like the urgency.</summary>
    private int PreferredCase()
    {
        if (HasNothingToLose)
        {
            return WildCase;
        }
        var pace = MatchState.getCurrentRunRate();
        var aim = AimedRate;
        mb_ExecuteCaseIIITillRR9 = aim >= DesperateRate || (mb_ExecuteCaseIIITillRR9 && aim >= CalmedRate);

        if (MatchState.CurrentInnings.TeamBallsFaced < 6 || (aim >= pace && aim <= pace + NearEnough))
        {
            return SteadyCase;
        }
        if (mb_ExecuteCaseIIITillRR9)
        {
            return IsFieldPacked() && Session.Level is not ("EASY" or "VERY EASY") ? WildCase : HurriedCase;
        }
        var left = PercentLeft;
        var isCautious = mb_IsAIWicketFall && left <= mf_StartingProgressForCaseI && left > mf_EndingProgressForCaseI;
        if (aim < pace || isCautious)
        {
            return CautiousCase;
        }
        return aim - FarBehind >= pace && left <= LateInInnings ? HurriedCase : SteadyCase;
    }

    internal bool IsInNoHurry() => getAIBattingCaseIndex() <= SteadyCase;

    /// <summary>In the last innings of a test match the runs are out of reach, and only time can save the side.</summary>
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

    /// <summary>How freely the striker plays in a test match: 1 just in, 5 when the side crawls.</summary>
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

    /// <summary>More than half of the fielders stand near on one side.</summary>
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

    /// <summary>A wicket makes the computer careful for a fifth of the innings, unless it is nearly over.</summary>
    private void HandleAIWicketFallen()
    {
        float overs = MatchState.OversOfInnings(MatchState.currentInningsIndex);
        var balls = MatchState.CurrentInnings.TeamBallsFaced;
        var left = PercentLeft;
        if (left < 30)
        {
            return;
        }
        mf_StartingProgressForCaseI = left;
        var until = MathF.Min((balls + (int)(overs * 0.2f * 6)) / 6f, overs * 0.6f);
        mf_EndingProgressForCaseI = (1 - (until / overs)) * 100;
        if (left > mf_EndingProgressForCaseI && mf_EndingProgressForCaseI >= 30)
        {
            mb_IsAIWicketFall = true;
        }
    }
}

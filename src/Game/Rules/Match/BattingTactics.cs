namespace Sulvaret.Game;

/// <summary>
/// How the computer's batsmen read the match. Aggression is decided twice: what the innings still needs determines which shots are
/// available, and how it has gone so far determines which of those are preferred.
/// </summary>
internal readonly struct BattingTactics(MatchInfo match)
{
    // Aggression levels, from cautious to wild.
    public const int CautiousCase = 1;
    public const int SteadyCase = 2;
    public const int HurriedCase = 3;
    public const int WildCase = 4;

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

    private MatchInfo.InningsData Innings => match.CurrentInnings;

    private int Overs => match.OversOfInnings(match.currentInningsIndex);

    private bool HasNothingToLose => match.gameManager.GameMode == Defines.GameMode.SUPER_OVER || Innings.isFreeHit;

    /// <summary>The computer's target run rate.</summary>
    private float AimedRate
    {
        get
        {
            var (overs, pace) = (match.gameManager.matchSettings.overs, Innings.RunRate);
            var rate = DifficultyData.Instance.GetAiRunRate(match.gameManager.Level, overs, pace);
            return overs is > LongestDash and <= LongestShortMatch && IsFlying ? MathF.Max(rate, pace + 1) : rate;
        }
    }

    /// <summary>True if the side batting first has wickets in hand after its start, and so should keep accelerating.</summary>
    private bool IsFlying =>
        match.currentInningsIndex == 0 && PercentLeft <= FirstRushIsOver && Innings.TeamWickets <= (100 - PercentLeft) / 18;

    private bool IsSideCrawling => Innings.TeamBallsFaced >= OpeningBalls && Innings.RunRate < CrawlingRate;

    /// <summary>Percentage of the innings remaining.</summary>
    private float PercentLeft => (1 - (Innings.TeamBallsFaced / 6f / Overs)) * 100;

    /// <summary>How urgent a limited-overs innings is, from 1 (no hurry) to 4 (hit everything).</summary>
    public int getAIBattingCaseIndex()
    {
        var (innings, overs) = (Innings, Overs);
        var isFirstInnings = match.currentInningsIndex == 0;
        var balls = innings.TeamBallsFaced;
        var ballsLeft = (6 * overs) - balls;
        if (ballsLeft <= 1 || HasNothingToLose)
        {
            return WildCase;
        }

        var rate = AimedRate;
        var goal = isFirstInnings ? rate * overs : MathF.Min(rate * overs, match.ScoreToBeat) + 1;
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
            situation = match.Striker.batsmanType is BatsmanController.BatsmanType.Defensive or BatsmanController.BatsmanType.Balanced
                ? CautiousCase
                : SteadyCase;
        }
        // With wickets in hand, hit out at the end of the innings, unless the chase is as good as won.
        if ((isFirstInnings || situation >= (isShortChase ? SteadyCase : HurriedCase)) && innings.TeamWickets <= WicketsToSpare && ballsLeft <= overs * 6 / (isLong ? 6 : 4))
        {
            return WildCase;
        }
        return ballsLeft <= 6 ? Math.Max(situation, HurriedCase) : situation;
    }

    public bool IsInNoHurry() => getAIBattingCaseIndex() <= SteadyCase;

    /// <summary>
    /// Call this once per ball for the preferred aggression, from the side's run rate so far. Uses the same 1 to 4 scale as the urgency.
    /// </summary>
    public int ChoosePreferredCase(bool isFieldPacked)
    {
        if (HasNothingToLose)
        {
            return WildCase;
        }
        var innings = Innings;
        var pace = innings.RunRate;
        var aim = AimedRate;
        innings.executeCaseIIITillRR9 = aim >= DesperateRate || (innings.executeCaseIIITillRR9 && aim >= CalmedRate);

        if (innings.TeamBallsFaced < 6 || (aim >= pace && aim <= pace + NearEnough))
        {
            return SteadyCase;
        }
        if (innings.executeCaseIIITillRR9)
        {
            return isFieldPacked && match.gameManager.Level is not ("EASY" or "VERY EASY") ? WildCase : HurriedCase;
        }
        var left = PercentLeft;
        var isCautious = innings.isAIWicketFall && left <= innings.startingProgressForCaseI && left > innings.endingProgressForCaseI;
        if (aim < pace || isCautious)
        {
            return CautiousCase;
        }
        return aim - FarBehind >= pace && left <= LateInInnings ? HurriedCase : SteadyCase;
    }

    /// <summary>Makes the computer cautious for a fifth of the innings after a wicket, unless the innings is nearly over.</summary>
    public void HandleAIWicketFallen()
    {
        var (innings, left) = (Innings, PercentLeft);
        float overs = Overs;
        if (left < 30)
        {
            return;
        }
        innings.startingProgressForCaseI = left;
        var until = MathF.Min((innings.TeamBallsFaced + (int)(overs * 0.2f * 6)) / 6f, overs * 0.6f);
        innings.endingProgressForCaseI = (1 - (until / overs)) * 100;
        innings.isAIWicketFall |= left > innings.endingProgressForCaseI && innings.endingProgressForCaseI >= 30;
    }

    /// <summary>True in the fourth innings of a Test if the target is out of reach and the side can only bat out time.</summary>
    private bool IsPlayingForDraw
    {
        get
        {
            if (match.currentInningsIndex != 3)
            {
                return false;
            }
            var batting = Innings.teamId_Batting;
            var needed = match.getTeamRuns(match.OpponentOf(batting)) - match.getTeamRuns(batting) + 1;
            var overs = MatchInfo.TestOvers - match.getTotalOversBowled();
            return needed > overs * (Innings.TeamWickets >= WicketsToSpare ? LastMensRate : HighestChasedRate);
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
        var batsman = match.Striker;
        var isTopOrder = batsman.battingPosition <= 2;
        if (batsman.runScored <= 5 && batsman.ballFaced <= (isTopOrder ? 8 : 15))
        {
            return 1;
        }
        return getBatsmanConfidence(batsman) switch
        {
            < 70 => 1,
            < 190 => 2,
            _ => 3,
        };
    }

    public int getTestBattingCaseNonStriker()
    {
        var batsman = match.NonStriker;
        if (batsman.runScored <= 5 && batsman.ballFaced < 16)
        {
            return 1;
        }
        return getBatsmanConfidence(batsman) switch
        {
            < 30 => 2,
            < 100 => 3,
            _ => 4,
        };
    }

    /// <summary>Grows with every ball faced and every run.</summary>
    public float getBatsmanConfidence(BatsmanController.BatsmanStats batsman) =>
        !match.gameManager.IsPlayerBatting && IsSideCrawling
            ? 100
            : (batsman.ballFaced * Defines.confidencePerBall) + (batsman.runScored * Defines.confidencePerRun);
}

namespace Sulvaret.Game;

/// <summary>
/// The data for the statistics screens: partnerships, runs and wickets per over, scoring shots and the current over's deliveries. Updated
/// and saved after every ball.
/// </summary>
public sealed partial class StatsManager
{
    private const int Innings = 4;

    public StatsPrefs? gameStatsPrefs;
    public StatsPrefsTest? gameStatsPrefsTest;

    /// <summary>Nothing is recorded while this is false, as it always is in the nets.</summary>
    public bool isInitializedStatManager;

    public int AdShownCounter;

    private static GameManager Session => GameManager.Instance!;

    private static MatchInfo Match => MatchInfo.Current!;

    private static bool IsNets => Session.IsNets;

    private static bool IsTest => Session.IsTestMatch;

    public void InitializeStats()
    {
        if (isInitializedStatManager)
        {
            return;
        }
        initialPositionFV = initialVelocityFV = default;
        HawkEyeCellInfoLocal = new HawkEyeData();
        if (IsNets)
        {
            return;
        }
        if (!(Session.isMatchActive && (IsTest ? RestoreTest() : RestoreLimitedOvers())))
        {
            for (var innings = 0; innings < Innings; innings++)
            {
                Clear(innings);
            }
            AdShownCounter = 0;
            SaveStatsPrefs();
        }
        isInitializedStatManager = true;
    }

    /// <summary>Adds a scored ball to all the statistics.</summary>
    internal void Record(ScoredBall ball)
    {
        if (!isInitializedStatManager)
        {
            return;
        }
        setPartnerShipData(Match.Striker, Match.NonStriker);
        setManhattanData(ball);
        if (ball.Runs > 0)
        {
            setWagonWheelDataScore(ball);
        }
        if (!ball.IsSkipped)
        {
            setHawkEyeDataScore(ball.Bowler, ball.IsWicket, ball.IsLegal, ball.RunsTaken);
        }
        else if (HawkEyeDataOver[0].ballNumber > 0)
        {
            // The stored deliveries belong to an earlier over.
            HawkEyeDataOver = Filled<HawkEyeData>(DeliverySlots);
        }
        SaveStatsPrefs();
    }

    public void SaveStatsPrefs()
    {
        if (IsNets)
        {
            return;
        }
        if (IsTest)
        {
            var record = gameStatsPrefsTest ??= new StatsPrefsTest();
            record.PartnershipDataFirstInning = PartnershipDataFirstInning!;
            record.PartnershipDataSecondInning = PartnershipDataSecondInning!;
            record.PartnershipDataThirdInning = PartnershipDataThirdInning!;
            record.PartnershipDataFourthInning = PartnershipDataFourthInning!;
            record.ManhattanDataFirstInning = ManhattanDataFirstInning;
            record.ManhattanDataSecondInning = ManhattanDataSecondInning;
            record.ManhattanDataThirdInning = ManhattanDataThirdInning;
            record.ManhattanDataFourthInning = ManhattanDataFourthInning;
            record.WagonWheelDataFirstInning = WagonWheelDataFirstInning;
            record.WagonWheelDataSecondInning = WagonWheelDataSecondInning;
            record.WagonWheelDataThirdInning = WagonWheelDataThirdInning;
            record.WagonWheelDataFourthInning = WagonWheelDataFourthInning;
            record.HawkEyeDataOver = HawkEyeDataOver;
            record.AdShownCounter = AdShownCounter;
            StatsPrefsTest.Record.Save(record);
        }
        else
        {
            var record = gameStatsPrefs ??= new StatsPrefs();
            record.PartnershipDataFirstInning = PartnershipDataFirstInning!;
            record.PartnershipDataSecondInning = PartnershipDataSecondInning!;
            record.ManhattanDataFirstInning = [.. ManhattanDataFirstInning];
            record.ManhattanDataSecondInning = [.. ManhattanDataSecondInning];
            record.WagonWheelDataFirstInning = [.. WagonWheelDataFirstInning];
            record.WagonWheelDataSecondInning = [.. WagonWheelDataSecondInning];
            record.HawkEyeDataOver = [.. HawkEyeDataOver];
            record.AdShownCounter = AdShownCounter;
            StatsPrefs.Record.Save(record);
        }
    }

    /// <summary>Resets the match's statistics, including the saved ones.</summary>
    public void ResetStat()
    {
        if (IsTest)
        {
            StatsPrefsTest.Record.Delete();
        }
        else
        {
            StatsPrefs.Record.Delete();
        }
        isInitializedStatManager = false;
        InitializeStats();
    }

    public void ResetStatForRestart()
    {
        if (Match.currentInningsIndex == 0)
        {
            ResetStat();
        }
        else
        {
            resetSecondInningData();
        }
    }

    /// <summary>Clears the current innings, which despite the name needn't be the second.</summary>
    public void resetSecondInningData()
    {
        Clear(Match.currentInningsIndex);
        SaveStatsPrefs();
    }

    public void incrementInterstitialShownCount() => AdShownCounter++;

    public int getInterstitialShownCount() => AdShownCounter;

    private void Clear(int innings)
    {
        if (innings < 2 || IsTest)
        {
            SetPartnerships(innings, Filled<partnerShipData>(MatchInfo.MAX_FALL_OF_WICKETS));
        }
        OversOf(innings).Clear();
        ShotsOf(innings).Clear();
        HawkEyeDataOver = Filled<HawkEyeData>(DeliverySlots);
    }

    internal static bool ArePartnerships(params ReadOnlySpan<partnerShipData?[]> innings)
    {
        foreach (var partnerships in innings)
        {
            if (partnerships.Length != MatchInfo.MAX_FALL_OF_WICKETS || Array.Exists(partnerships, static one => one is not { partnershipRuns: >= 0, partnershipBalls: >= 0 }))
            {
                return false;
            }
        }
        return true;
    }

    internal static bool AreDeliveries(HawkEyeData?[] over) => over.Length == DeliverySlots && !over.Contains(null);

    private static T[] Filled<T>(int count)
        where T : new()
    {
        var made = new T[count];
        for (var i = 0; i < count; i++)
        {
            made[i] = new T();
        }
        return made;
    }

    private bool RestoreLimitedOvers()
    {
        if (StatsPrefs.Record.Load() is not { } record)
        {
            return false;
        }
        gameStatsPrefs = record;
        PartnershipDataFirstInning = record.PartnershipDataFirstInning;
        PartnershipDataSecondInning = record.PartnershipDataSecondInning;
        ManhattanDataFirstInning = [.. record.ManhattanDataFirstInning];
        ManhattanDataSecondInning = [.. record.ManhattanDataSecondInning];
        WagonWheelDataFirstInning = [.. record.WagonWheelDataFirstInning];
        WagonWheelDataSecondInning = [.. record.WagonWheelDataSecondInning];
        HawkEyeDataOver = record.HawkEyeDataOver;
        AdShownCounter = record.AdShownCounter;
        return true;
    }

    private bool RestoreTest()
    {
        if (StatsPrefsTest.Record.Load() is not { } record)
        {
            return false;
        }
        gameStatsPrefsTest = record;
        PartnershipDataFirstInning = record.PartnershipDataFirstInning;
        PartnershipDataSecondInning = record.PartnershipDataSecondInning;
        PartnershipDataThirdInning = record.PartnershipDataThirdInning;
        PartnershipDataFourthInning = record.PartnershipDataFourthInning;
        ManhattanDataFirstInning = record.ManhattanDataFirstInning;
        ManhattanDataSecondInning = record.ManhattanDataSecondInning;
        ManhattanDataThirdInning = record.ManhattanDataThirdInning;
        ManhattanDataFourthInning = record.ManhattanDataFourthInning;
        WagonWheelDataFirstInning = record.WagonWheelDataFirstInning;
        WagonWheelDataSecondInning = record.WagonWheelDataSecondInning;
        WagonWheelDataThirdInning = record.WagonWheelDataThirdInning;
        WagonWheelDataFourthInning = record.WagonWheelDataFourthInning;
        HawkEyeDataOver = record.HawkEyeDataOver;
        AdShownCounter = record.AdShownCounter;
        return true;
    }
}

namespace Sulvaret.Game;

/// <summary>The saved statistics of a Test match.</summary>
public sealed class StatsPrefsTest
{
    public static readonly SavedRecord<StatsPrefsTest> Record = new(RecordScope.Match)
    {
        IsNamedAfterMode = true,
        IsSound = static record =>
            StatsManager.ArePartnerships(
                record.PartnershipDataFirstInning, record.PartnershipDataSecondInning, record.PartnershipDataThirdInning, record.PartnershipDataFourthInning)
            && !record.ManhattanDataFirstInning.Contains(null!) && !record.ManhattanDataSecondInning.Contains(null!)
            && !record.ManhattanDataThirdInning.Contains(null!) && !record.ManhattanDataFourthInning.Contains(null!)
            && !record.WagonWheelDataFirstInning.Contains(null!) && !record.WagonWheelDataSecondInning.Contains(null!)
            && !record.WagonWheelDataThirdInning.Contains(null!) && !record.WagonWheelDataFourthInning.Contains(null!)
            && StatsManager.AreDeliveries(record.HawkEyeDataOver),
    };

    public StatsManager.partnerShipData[] PartnershipDataFirstInning = [];
    public StatsManager.partnerShipData[] PartnershipDataSecondInning = [];
    public StatsManager.partnerShipData[] PartnershipDataThirdInning = [];
    public StatsManager.partnerShipData[] PartnershipDataFourthInning = [];
    public List<StatsManager.ManhattanData> ManhattanDataFirstInning = [];
    public List<StatsManager.ManhattanData> ManhattanDataSecondInning = [];
    public List<StatsManager.ManhattanData> ManhattanDataThirdInning = [];
    public List<StatsManager.ManhattanData> ManhattanDataFourthInning = [];
    public List<StatsManager.WagonWheelData> WagonWheelDataFirstInning = [];
    public List<StatsManager.WagonWheelData> WagonWheelDataSecondInning = [];
    public List<StatsManager.WagonWheelData> WagonWheelDataThirdInning = [];
    public List<StatsManager.WagonWheelData> WagonWheelDataFourthInning = [];
    public StatsManager.HawkEyeData[] HawkEyeDataOver = [];
    public int AdShownCounter;
}

namespace Sulvaret.Game;

/// <summary>The saved statistics of a limited-overs match.</summary>
public sealed class StatsPrefs
{
    public static readonly SavedRecord<StatsPrefs> Record = new(RecordScope.Match)
    {
        IsNamedAfterMode = true,
        IsSound = static record =>
            StatsManager.ArePartnerships(record.PartnershipDataFirstInning, record.PartnershipDataSecondInning)
            && !record.ManhattanDataFirstInning.Contains(null) && !record.ManhattanDataSecondInning.Contains(null)
            && !record.WagonWheelDataFirstInning.Contains(null) && !record.WagonWheelDataSecondInning.Contains(null)
            && StatsManager.AreDeliveries(record.HawkEyeDataOver),
    };

    public StatsManager.partnerShipData[] PartnershipDataFirstInning = [];
    public StatsManager.partnerShipData[] PartnershipDataSecondInning = [];
    public StatsManager.ManhattanData[] ManhattanDataFirstInning = [];
    public StatsManager.ManhattanData[] ManhattanDataSecondInning = [];
    public StatsManager.WagonWheelData[] WagonWheelDataFirstInning = [];
    public StatsManager.WagonWheelData[] WagonWheelDataSecondInning = [];
    public StatsManager.HawkEyeData[] HawkEyeDataOver = [];
    public int AdShownCounter;
}

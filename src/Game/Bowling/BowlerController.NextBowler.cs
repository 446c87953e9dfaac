namespace Sulvaret.Game;

public sealed partial class BowlerController
{
    /// <summary>What a bowler is for; a lower number is a more senior role.</summary>
    public enum BowlingAIType
    {
        kNone,
        kFrontlineSeamer,
        kFirstChangeSeamer,
        kPowerplaySpinner,
        kFrontlineSpinner,
        kPartTimeBowler,
        kOccasionalBowler,
    }

    /// <summary>Chooses who bowls the next over for the side in the field and makes him current.</summary>
    public void SelectOpponentBowler() => throw new NotImplementedException();
}

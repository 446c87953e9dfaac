/*
 * Passes the current Mode to VenueArt, through ChangeHour when covered and SetHour otherwise.
 */
namespace Sulvaret.Game;

public sealed partial class Stadium
{
    partial void OnModeChanged(bool isCovered)
    {
        var art = GetComponent<VenueArt>();
        if (isCovered)
        {
            art?.ChangeHour(Mode);
        }
        else
        {
            art?.SetHour(Mode);
        }
    }
}

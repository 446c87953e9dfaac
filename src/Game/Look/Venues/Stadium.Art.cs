namespace Sulvaret.Game;

public sealed partial class Stadium
{
    partial void OnModeChanged() => GetComponent<VenueArt>()?.SetHour(Mode);
}

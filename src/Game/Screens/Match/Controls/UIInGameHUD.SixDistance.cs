namespace Sulvaret.Game;

/// <content>The distance counter shown in the replay of a six.</content>
public sealed partial class UIInGameHUD
{
    private const float FirstWait = 0.2f;
    private const float WaitPerMetre = 0.02f;

    private int sixShown;
    private int sixCounted = -1;
    private double sixSince;

    /// <summary>Counts up fast enough to finish while the ball is still in the air.</summary>
    private void ShowSix(int metres)
    {
        if (metres != sixShown)
        {
            sixShown = metres;
            sixCounted = -1;
            sixSince = World.Clock.RealTime + FirstWait;
        }
        var counted = Math.Min((int)((World.Clock.RealTime - sixSince) / WaitPerMetre), metres - 1);
        var isShown = metres > 0 && World.Clock.RealTime >= sixSince;
        m_SixDistanceBar.SetActive(isShown);
        if (isShown && counted != sixCounted)
        {
            sixCounted = counted;
            m_SixDistance.Value = counted.ToString();
        }
    }
}

namespace Sulvaret.Game;

/// <content>The counter that follows a six in its replay.</content>
public sealed partial class UIInGameHUD
{
    private const float FirstWait = 0.2f;
    private const float WaitPerMetre = 0.03f;

    /// <summary>Counts up fast enough to be through while the ball is still in the air. The bar goes with the replay.</summary>
    public void UpdateSixDistanceIncrementally(int metres)
    {
        m_SixDistance.Value = "";
        for (var i = 0; i < metres; i++)
        {
            World.Sequences.Start(ShowMetre(i));
        }
    }

    private IEnumerator<Wait> ShowMetre(int metre)
    {
        yield return Wait.Seconds((FirstWait + (WaitPerMetre * metre)) * World.Clock.TimeScale);
        if (metre == 0)
        {
            m_SixDistanceBar.SetActive(true);
        }
        if (!ReplayManager.Instance.isReplay)
        {
            m_SixDistanceBar.SetActive(false);
        }
        m_SixDistance.Value = metre.ToString();
    }
}

namespace Sulvaret.Game;

/// <summary>Shows rain over the ground whenever the match's rain plan calls for it.</summary>
public sealed partial class RainController : Component, IFixedTickable
{
    private SceneObject? rain;

    /// <summary>When it will rain and how that affects the sides.</summary>
    public RainPlan Plan { get; private set; } = null!;

    public DLPrefs m_DLPrefsData
    {
        get => Plan.State;
        set => Plan.State = value;
    }

    public bool isEnabled => Object.IsActiveInHierarchy;

    protected override void OnCreated()
    {
        Plan = new RainPlan();
        Plan.Save();
        if (World.HasViewer)
        {
            rain = Rain.Build(Object);
        }
    }

    public void SetRainSchedule() => Plan.SetRainSchedule();

    public void StartRainEffect() => Plan.StartRainEffect();

    public void StopRainEffect() => Plan.StopRainEffect();

    public void CalculateRevisedScore() => Plan.CalculateRevisedScore(MatchInfo.Current!);

    public string GetDLSSuspensionText() => Plan.GetDLSSuspensionText();

    public void FixedTick() => rain?.SetActive(m_DLPrefsData.isRainEffectActive);
}

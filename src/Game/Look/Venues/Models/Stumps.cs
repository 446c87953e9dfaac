using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>The stumps at one end, with their bails, animations and the lights that flash when the wicket is broken.</summary>
public sealed class Stumps : Component
{
    private const float BlinkTime = 0.25f;

    internal static readonly string[] TriggerNames =
    [
        "TriggerIdle",
        "TriggerBowled_LeftStump_Pacer",
        "TriggerBowled_MiddleStump_Pacer",
        "TriggerBowled_RightStump_Pacer",
        "TriggerBowled_LeftStump_Spinner_MF_M",
        "TriggerBowled_RightStump_Spinner_MF_M",
        "TriggerStumping",
    ];

    /// <summary>True from when the bails come off until the next reset.</summary>
    public bool isBailsOff;

    /// <summary>True while the lights are on. Read by the model that draws the stumps.</summary>
    public bool isLit = true;

    /// <summary>The lights' linear brightness.</summary>
    public float emissionStrength = 2;

    public Animator? m_AnimController;

    public enum AnimationIndex
    {
        kIdle = 0,
        kBowled_LeftStump_Pacer = 1,
        kBowled_MiddleStump_Pacer = 2,
        kBowled_RightStump_Pacer = 3,
        kBowled_LeftStump_Spinner_MF_M = 4,
        kBowled_RightStump_Spinner_MF_M = 5,
        kStumping = 6,
    }

    public IReadOnlyList<string> m_AnimationTriggerName => TriggerNames;

    protected override void OnCreated()
    {
        isBailsOff = false;
        m_AnimController = GetComponent<Animator>();
        PlayStumpLightAnimation();
    }

    public void PlayAnimation(AnimationIndex animIndex)
    {
        isBailsOff = animIndex != AnimationIndex.kIdle;
        m_AnimController?.ResetTrigger(TriggerNames[0]);
        m_AnimController?.SetTrigger(TriggerNames[(int)animIndex]);
    }

    /// <summary>Restarts the flashing.</summary>
    public void PlayStumpLightAnimation()
    {
        isLit = true;
        CancelCalls(PlayStumpsLightAnimation);
        CallLater(PlayStumpsLightAnimation, 0, BlinkTime);
    }

    public void PlayStumpsLightAnimation() => isLit = !isLit;

    public void StopStumpLightAnimation()
    {
        CancelCalls(PlayStumpsLightAnimation);
        isLit = false;
    }

    public void Reset()
    {
        isBailsOff = false;
        Object.SetActive(true);
        foreach (var trigger in TriggerNames)
        {
            m_AnimController?.ResetTrigger(trigger);
        }
        StopStumpLightAnimation();
        PlayAnimation(AnimationIndex.kIdle);
    }
}

namespace Sulvaret.Game;

/// <summary>The vocabulary of batting: every motion, the trigger that starts it, and which shot a direction asks for.</summary>
public abstract partial class BatsmanAnimationData : Component
{
    /// <summary>Each style has a block of as many kinds of shot, in the same order.</summary>
    internal const int KindsInStyle = 28;

    /// <summary>Animator trigger by <see cref="AnimationIndex"/>.</summary>
    public IReadOnlyList<string> m_ShotAnimationTriggerName => TriggerNames;

    public static string TriggerOf(AnimationIndex index) => TriggerNames[(int)index];

    protected static bool IsShot(AnimationIndex index) => index is >= 0 and < AnimationIndex.kMaxShot;
}

namespace Sulvaret.Game;

/// <summary>Batting animation data: every motion, its trigger, and the shot for each input direction.</summary>
public abstract partial class BatsmanAnimationData : Component
{
    /// <summary>Each style has a block of this many shots, in the same order.</summary>
    internal const int KindsInStyle = 28;

    /// <summary>Animator trigger by <see cref="AnimationIndex"/>.</summary>
    public IReadOnlyList<string> m_ShotAnimationTriggerName => TriggerNames;

    public static string TriggerOf(AnimationIndex index) => TriggerNames[(int)index];

    protected static bool IsShot(AnimationIndex index) => index is >= 0 and < AnimationIndex.kMaxShot;
}

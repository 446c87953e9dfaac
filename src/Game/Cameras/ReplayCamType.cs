using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>Tells which of the match's views its camera is.</summary>
public sealed class ReplayCamType : Component
{
    public Defines.ReplayCameraType type;
    public Animator? m_Animator;

    /// <summary>The entry flight over the ground has landed.</summary>
    public void CameraAnimFinished()
    {
        if (type == Defines.ReplayCameraType.StadiumEntryCamera)
        {
            GamePlayController.Instance.StadiumEntryFinished();
        }
    }

    protected override void OnStarted() => m_Animator = GetComponent<Animator>();
}

using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>
/// The two umpires: whoever decides how a delivery ended hands them a list of signals; they show it and lead the match
/// on to the reset, scene, review or replay that follows.
/// </summary>
public sealed partial class UmpireController : Component, IAnimationEventReceiver
{
    /// <summary>The only way to end a delivery with a signal. Later calls in the same delivery are ignored.</summary>
    /// <param name="outType">What the signals are about; <see cref="BatsmanController.BattingStatus.kNone"/> for extras and boundaries.</param>
    /// <param name="delay">Game seconds before the first signal.</param>
    public void SetUmpireSignals(
        List<UmpireSignal> umpireSignals,
        BatsmanController.BattingStatus outType,
        UmpireType umpireType,
        float delay,
        bool isFromCutScene) => throw new NotImplementedException();

    public void Reset() => throw new NotImplementedException();

    public void OnAnimationFinished() => throw new NotImplementedException();

    public void OnBowlingStarted() => throw new NotImplementedException();

    public void OnOverChange() => throw new NotImplementedException();

    public void PlayAnimation(Animationindex animIndex, UmpireType type) => throw new NotImplementedException();

    public SceneObject GetUmpireObject(UmpireType type) => throw new NotImplementedException();

    public void SetSquareLegUmpirePos(bool isRightHand) => throw new NotImplementedException();

    public void SetUmpirePosition() => throw new NotImplementedException();

    public void SetUmpirePositionForReplay_RunOut() => throw new NotImplementedException();

    public void setBowlerEndUmpireTransperant(bool isTransperant) => throw new NotImplementedException();
}

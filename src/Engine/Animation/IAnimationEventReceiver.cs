namespace Sulvaret.Engine.Animation;

/// <summary>Receives a clip's events. The animator's own object is notified first, then its parents.</summary>
public interface IAnimationEventReceiver
{
    void OnAnimationFinished()
    {
    }

    void OnAnimationFinishedWithParam(int parameter)
    {
    }
}

namespace Sulvaret.Engine.Animation;

/// <summary>Told of a clip's events: the animator's own object first, then its parents.</summary>
public interface IAnimationEventReceiver
{
    void OnAnimationFinished()
    {
    }

    void OnAnimationFinishedWithParam(int parameter)
    {
    }
}

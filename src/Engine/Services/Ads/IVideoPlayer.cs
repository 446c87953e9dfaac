namespace Sulvaret.Engine.Services;

/// <summary>Plays the game's own video full screen.</summary>
public interface IVideoPlayer
{
    /// <param name="ended">Called once, with true if the video was watched to the end.</param>
    void Play(Action<bool> ended);
}

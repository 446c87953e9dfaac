using Sulvaret.Engine.Audio;

namespace Sulvaret.Game;

/// <content>The interface's small sounds. They have a source of their own, so that none keeps a click from being heard.</content>
public sealed partial class SoundManager
{
    private const float ShortestPause = 0.06f;

    private AudioSource cue = null!;
    private double quietUntil;

    /// <summary>Something was asked for that cannot be.</summary>
    public void PlayRefusal() => PlayCue("refuse");

    /// <summary>A plate with a new figure is hung up in a headline.</summary>
    public void PlayPlate() => PlayCue("plate");

    private void ListenToInterface()
    {
        cue = Object.AddComponent<AudioSource>();
        World.Interface.FocusMoved += () => PlayCue("focus");
        World.Interface.Refused += PlayRefusal;
        World.Interface.Pressed += () => PlaySoundWithFileName("click");
        World.Interface.Screens.SilenceChanged += HoldGameSound;
    }

    private void HoldGameSound(bool isSilent)
    {
        if (isSilent)
        {
            PauseGameSound();
        }
        else
        {
            ResumeGameSound();
        }
    }

    private void PlayCue(string name)
    {
        if (isSoundButtonOn && World.Clock.RealTime >= quietUntil)
        {
            quietUntil = World.Clock.RealTime + ShortestPause;
            cue.Clip = Find(name);
            cue.Play();
        }
    }
}

using Sulvaret.Engine.Audio;

namespace Sulvaret.Game;

/// <content>Interface sounds. They have their own audio source so that they never block a click.</content>
public sealed partial class SoundManager
{
    private const float ShortestPause = 0.06f;

    private AudioSource cue = null!;
    private double quietUntil;

    /// <summary>Plays the sound for an action that isn't allowed.</summary>
    public void PlayRefusal() => PlayCue("refuse");

    /// <summary>Plays the sound of a new number plate being hung in a heading.</summary>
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

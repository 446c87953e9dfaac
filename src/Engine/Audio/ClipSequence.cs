using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Audio;

/// <summary>Plays clips one after another, such as the parts of a sentence.</summary>
public sealed class ClipSequence : Component, IFrameStep
{
    private readonly Queue<AudioClip> waiting = [];
    private AudioSource source = null!;
    private float gap;
    private float silence;

    public bool IsPaused { get; private set; }

    /// <summary>True until the last clip has finished, including while paused.</summary>
    public bool IsBusy => IsPaused || waiting.Count > 0 || source.IsPlaying;

    public float Volume
    {
        get => source.Volume;
        set => source.Volume = value;
    }

    /// <summary>Seconds until the current clip ends.</summary>
    public float TimeLeft => source.TimeLeft;

    /// <inheritdoc cref="AudioSource.Loudness"/>
    public float Loudness => source.Loudness;

    /// <summary>Starts a new sequence, interrupting the current one.</summary>
    /// <param name="gap">Seconds of silence between two clips.</param>
    /// <param name="clips">Null entries are skipped.</param>
    public void Play(float gap, params ReadOnlySpan<AudioClip?> clips)
    {
        Stop();
        this.gap = gap;
        foreach (var clip in clips)
        {
            if (clip is not null)
            {
                waiting.Enqueue(clip);
            }
        }
        PlayNext();
    }

    public void Stop()
    {
        waiting.Clear();
        source.Stop();
        IsPaused = false;
    }

    public void Pause()
    {
        IsPaused = IsBusy;
        source.Pause();
    }

    public void Resume()
    {
        IsPaused = false;
        source.Resume();
    }

    void IFrameStep.FrameStep()
    {
        if (IsPaused || waiting.Count == 0 || source.IsPlaying)
        {
            return;
        }
        silence -= World.Clock.RealFrameTime;
        if (silence <= 0)
        {
            PlayNext();
        }
    }

    protected override void OnCreated()
    {
        source = Object.AddComponent<AudioSource>();
        source.IsSpeech = true;
    }

    private void PlayNext()
    {
        if (waiting.TryDequeue(out var clip))
        {
            source.Clip = clip;
            source.Play();
            silence = gap;
        }
    }
}

using Sulvaret.Engine.Audio;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Tests.Audio;

public sealed class ClipSequenceTests
{
    [Fact]
    public void Clips_play_in_turn_with_a_gap_and_can_be_paused()
    {
        using var world = new World(new WorldOptions { Resources = new MemoryResources() });
        using var entry = world.Enter();
        var voice = new SceneObject("Voice").AddComponent<ClipSequence>();
        voice.Play(0.5f, Second("first"), null, Second("last"));

        // A second each, and half a second between them.
        Run(2);
        Assert.True(voice.IsBusy);
        voice.Pause();
        Run(5);
        Assert.True(voice.IsBusy);
        voice.Resume();
        Run(0.3f);
        Assert.True(voice.IsBusy);
        Run(0.4f);
        Assert.False(voice.IsBusy);

        voice.Play(0, Second("first"), Second("last"));
        voice.Stop();
        Run(0.1f);
        Assert.False(voice.IsBusy);

        void Run(float seconds)
        {
            for (var time = 0f; time < seconds; time += 0.05f)
            {
                world.Frame(0.05f);
            }
        }
    }

    private static AudioClip Second(string name) => new(name, new float[AudioClip.SampleRate]);
}

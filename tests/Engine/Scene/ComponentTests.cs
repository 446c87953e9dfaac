using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Tests.Scene;

public sealed class ComponentTests
{
    // A fast display has frames in which no physics step is due.
    [Theory]
    [InlineData(0.001f)]
    [InlineData(0.04f)]
    public void A_component_created_during_a_frame_starts_before_its_first_step(float frameTime)
    {
        using var world = WorldBench.Make();
        using var entry = world.Enter();
        new SceneObject("maker").AddComponent<Maker>();

        world.Frame(frameTime);

        Assert.Equal(["begins", "steps"], world.Scenes.Find<Newcomer>()!.Told);
    }

    private sealed class Maker : Component, IFrameStep
    {
        void IFrameStep.FrameStep() => new SceneObject("newcomer").AddComponent<Newcomer>();
    }

    private sealed class Newcomer : Component, IAfterFrameStep
    {
        public List<string> Told { get; } = [];

        void IAfterFrameStep.AfterFrameStep() => Told.Add("steps");

        protected override void OnStarted() => Told.Add("begins");
    }
}

namespace Sulvaret.Engine.Scene;

/// <summary>Called once a frame while the component is enabled and its object active.</summary>
public interface IFrameStep
{
    void FrameStep();
}

/// <summary>Called once a physics step, before bodies move.</summary>
public interface IPhysicsStep
{
    void PhysicsStep();
}

/// <summary>Called once a frame after all frame and physics steps.</summary>
public interface IAfterFrameStep
{
    void AfterFrameStep();
}

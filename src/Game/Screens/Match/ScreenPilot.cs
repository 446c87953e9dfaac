namespace Sulvaret.Game;

/// <summary>Answers the match's screens when the computer plays both sides, by pressing their buttons as a player would.</summary>
public sealed class ScreenPilot : Component, IFrameStep
{
    void IFrameStep.FrameStep() => World.Interface.Screens.Answer?.Click();
}

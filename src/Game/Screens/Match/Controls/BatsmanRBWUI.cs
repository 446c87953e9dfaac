using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Shows how far along the pitch the two running batsmen are.</summary>
public sealed class BatsmanRBWUI : Component, IFrameStep
{
    private List<Slider> RBW_BatsmanUI = [];

    private static GamePlayController Match => GamePlayController.Instance;

    protected override void OnCreated() => RBW_BatsmanUI = Object.GetComponentsBelow<Slider>();

    void IFrameStep.FrameStep()
    {
        for (var i = 0; i < RBW_BatsmanUI.Count; i++)
        {
            RBW_BatsmanUI[i].Value = Match.m_BatsmanController.m_BatsmanObjects[i].Position.Z;
        }
    }
}

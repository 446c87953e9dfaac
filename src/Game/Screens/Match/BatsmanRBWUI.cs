using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Shows how far along the pitch the two running batsmen are, in their side's colour.</summary>
public sealed class BatsmanRBWUI : Component, IFrameStep
{
    private List<Slider> RBW_BatsmanUI = [];

    private static GamePlayController Match => GamePlayController.Instance;

    protected override void OnCreated() => RBW_BatsmanUI = Object.GetComponentsBelow<Slider>();

    protected override void OnEnabled()
    {
        foreach (var slider in RBW_BatsmanUI)
        {
            foreach (var image in slider.Object.GetComponentsBelow<Image>())
            {
                image.Color = Match.matchColors.battingColor.Jersey;
            }
        }
    }

    void IFrameStep.FrameStep()
    {
        for (var i = 0; i < RBW_BatsmanUI.Count; i++)
        {
            RBW_BatsmanUI[i].Value = Match.m_BatsmanController.m_BatsmanObjects[i].Position.Z;
        }
    }
}

using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Shows how far along the pitch the two running batsmen are.</summary>
public sealed class BatsmanRBWUI : Component, ITickable
{
    private Slider[] RBW_BatsmanUI = [];
    private SceneObject[] batsmen = [];

    public bool isEnabled => Enabled;

    public void Initialize(SceneObject[] batsmanObjects) => batsmen = batsmanObjects;

    public void Tick()
    {
        for (var i = 0; i < Math.Min(batsmen.Length, RBW_BatsmanUI.Length); i++)
        {
            RBW_BatsmanUI[i].Value = batsmen[i].Position.Z;
        }
    }

    public void UpdateColor(Color color)
    {
        foreach (var image in RBW_BatsmanUI.SelectMany(slider => slider.Object.GetComponentsBelow<Image>()))
        {
            image.Color = color;
        }
    }

    protected override void OnCreated() => RBW_BatsmanUI = [.. Object.GetComponentsBelow<Slider>()];
}

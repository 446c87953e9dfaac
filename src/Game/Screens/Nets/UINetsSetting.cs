using Sulvaret.Engine.Interface;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>The second step of the nets set-up: the types of batsman and bowler.</summary>
public sealed class UINetsSetting : Component, INavigationEvent
{
    [Child("Rows")]
    private readonly SceneObject rows = null!;

    void INavigationEvent.OnNavigationInputEvent(UINavigationType tag)
    {
        if (tag == UINavigationType.kBtnNext)
        {
            World.Interface.Screens.CloseAll();
            Practice.Begin();
        }
    }

    protected override void OnCreated()
    {
        foreach (var (name, setting) in NetsSetting.OfPlayers)
        {
            var block = Layouts.MakeCopy("Setting", rows).RequireComponent<SettingBlock>();
            block.Object.Name = setting.Key;
            block.Show(name, setting);
            block.Changed += chosen => setting.Chosen = chosen;
        }
    }
}

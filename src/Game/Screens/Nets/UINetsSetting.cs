using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Before practice: bat or bowl, and against whom.</summary>
public sealed class UINetsSetting : Component, IBackReceiver
{
    [Child("Player")]
    private readonly ChoiceSet player = null!;

    [Child("Rows")]
    private readonly SceneObject rows = null!;

    [Child("Btn_Next")]
    private readonly Button next = null!;

    [Child("Button_Back")]
    private readonly Button back = null!;

    protected override void OnCreated()
    {
        player.Offer(NetsSetting.Player.Chosen);
        player.Changed += static chosen => NetsSetting.Player.Chosen = chosen;
        foreach (var (name, setting) in NetsSetting.OfPlayers)
        {
            var block = Layouts.MakeCopy("Setting", rows).RequireComponent<SettingBlock>();
            block.Object.Name = setting.Key;
            block.Show(name, setting);
            block.Changed += chosen => setting.Chosen = chosen;
        }
        next.Clicked += () =>
        {
            World.Interface.Screens.Close(this);
            Practice.Begin();
        };
        back.Clicked += GameManager.Instance.LeaveNets;
    }

    bool IBackReceiver.OnBackKey()
    {
        back.Click();
        return true;
    }
}

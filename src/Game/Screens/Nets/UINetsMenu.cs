using Sulvaret.Engine.Interface;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>The first step of the nets set-up: bat or bowl.</summary>
public sealed class UINetsMenu : Component, INavigationEvent
{
    [Child("Player")]
    private readonly ChoiceSet player = null!;

    void INavigationEvent.OnNavigationInputEvent(UINavigationType tag)
    {
        if (tag == UINavigationType.kBtnBack)
        {
            GameManager.Instance.LeaveNets();
        }
    }

    protected override void OnCreated()
    {
        player.Offer(NetsSetting.Player.Chosen);
        player.Changed += static chosen => NetsSetting.Player.Chosen = chosen;
    }
}

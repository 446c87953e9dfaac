using Sulvaret.Engine.Interface;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>
/// Leads through a set-up, a screen at a time. It tells each screen where the player goes; the steps behind him lie on the
/// stack of screens.
/// </summary>
public sealed class MenuController : Component, IBackReceiver
{
    private static readonly UIMenuItem[] Items = [new("Nets", "NetsMen"), new("NetsMen", null)];

    [Child("Btn_Next")]
    private readonly Button next = null!;

    [Child("Button_Back")]
    private readonly Button back = null!;

    public void OnButtonClick(UINavigationType tag)
    {
        var screens = World.Interface.Screens;
        var step = Array.FindIndex(Items, item => item.Screen == screens.NameOf(this));
        Object.GetComponent<INavigationEvent>()?.OnNavigationInputEvent(tag);
        if (tag == UINavigationType.kBtnBack)
        {
            if (step > 0)
            {
                screens.Close(this);
            }
        }
        else if (Items[step].Next is { } following)
        {
            screens.Open(following);
        }
    }

    bool IBackReceiver.OnBackKey()
    {
        back.Click();
        return true;
    }

    protected override void OnCreated()
    {
        next.Clicked += () => OnButtonClick(UINavigationType.kBtnNext);
        back.Clicked += () => OnButtonClick(UINavigationType.kBtnBack);
    }

    /// <summary>A step of a set-up, by its screen, and the step after it.</summary>
    private sealed record UIMenuItem(string Screen, string? Next);
}

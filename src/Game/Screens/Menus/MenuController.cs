using Sulvaret.Engine.Interface;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>
/// Steps through a set-up one screen at a time, telling each screen which way the player leaves it. Earlier steps stay on the screen stack.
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

    /// <summary>A set-up step's screen, and the screen that follows it.</summary>
    private sealed record UIMenuItem(string Screen, string? Next);
}

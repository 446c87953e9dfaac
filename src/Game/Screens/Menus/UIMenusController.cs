using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Turns the pages of HELP. Each page is a screen, so earlier pages stay below it on the screen stack.</summary>
public sealed class UIMenusController : Component, IFrameStep
{
    /// <summary>The pages' screen names, in order.</summary>
    private static readonly string[] Pages = ["Help", "HelpMatch"];

    [Child("Button_Turn")]
    private readonly Button nextButton = null!;

    [Child("Button_Back")]
    private readonly Button backButton = null!;

    public enum ButtonTags
    {
        kNext,
        kBack,
    }

    private int Page => Array.IndexOf(Pages, World.Interface.Screens.NameOf(this));

    public void OnButtonClick(ButtonTags tag)
    {
        if (tag == ButtonTags.kBack)
        {
            World.Interface.Screens.Close(this);
        }
        else if (Page + 1 < Pages.Length)
        {
            World.Interface.Screens.Open(Pages[Page + 1]);
        }
    }

    /// <summary>Page Up and LB turn back, except on the first page, where that would close HELP.</summary>
    public void FrameStep()
    {
        if (Page > 0 && (World.Input.TakePress(Key.PageUp) || World.Input.TakePress(Key.PadLeftShoulder)))
        {
            backButton.Click();
        }
    }

    protected override void OnCreated()
    {
        nextButton.Clicked += () => OnButtonClick(ButtonTags.kNext);
        backButton.Clicked += () => OnButtonClick(ButtonTags.kBack);
    }

    protected override void OnEnabled() => nextButton.Object.SetActive(Page + 1 < Pages.Length);
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>All controls on a page, and the way to be shown them again in play.</summary>
public sealed class HelpScreen : Component
{
    [Child("Button_Show")]
    private readonly Button show = null!;

    protected override void OnCreated() => show.Clicked += static () =>
    {
        FirstOvers.BeginAgain();
        GameManager.Instance.showToastOnUiThread("A HAND SHOWS YOU THE CONTROLS IN YOUR NEXT OVERS");
    };
}

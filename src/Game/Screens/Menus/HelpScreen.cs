using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>All controls on a page, and the ways to see them used.</summary>
public sealed class HelpScreen : Component, IScreen
{
    [Child("Button_Batting")]
    private readonly Button batting = null!;

    [Child("Button_Bowling")]
    private readonly Button bowling = null!;

    [Child("Button_Show")]
    private readonly Button show = null!;

    protected override void OnCreated()
    {
        batting.Clicked += static () => GameManager.Instance.ShowInNets(bats: true);
        bowling.Clicked += static () => GameManager.Instance.ShowInNets(bats: false);
        show.Clicked += static () =>
        {
            FirstOvers.BeginAgain();
            GameManager.Instance.showToastOnUiThread("A HAND SHOWS YOU THE CONTROLS IN YOUR NEXT OVERS", isNews: true);
        };
    }

    void IScreen.OnOpened(object? argument)
    {
        // Nobody leaves a match for a lesson.
        var isInMenu = GamePlayController.Existing is null;
        batting.Object.SetActive(isInMenu);
        bowling.Object.SetActive(isInMenu);
    }
}

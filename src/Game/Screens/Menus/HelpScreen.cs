using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>All controls on a page, and the ways to see them used.</summary>
public sealed class HelpScreen : Component, IScreen
{
    [Child("Batting/Rows")]
    private readonly SceneObject ofBatting = null!;

    [Child("Batting/Advice")]
    private readonly SceneObject advice = null!;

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
            Setting.Hints.Chosen = 1;
            FirstOvers.BeginAgain();
            GameManager.Instance.showToastOnUiThread("YOU'LL SEE THE HINTS AGAIN AS YOU PLAY", isNews: true);
        };
    }

    void IScreen.OnOpened(object? argument)
    {
        // Nobody leaves a match for a lesson.
        var isInMenu = GamePlayController.Existing is null;
        batting.Object.SetActive(isInMenu);
        bowling.Object.SetActive(isInMenu);
        foreach (var row in ofBatting.Transform.Children.Concat(advice.Transform.Children))
        {
            row.Object.SetActive(IsTrueOf(row.Object.Name, (ControlType)Setting.Controls.Chosen));
        }
    }

    /// <summary>Whether a row tells of a control that the chosen way to bat has.</summary>
    private static bool IsTrueOf(string row, ControlType way) => row switch
    {
        "Aim" or "Move" => way is ControlType.JOYSTICK or ControlType.PRO_JOYSTICK,
        "Swipe" or "Step" => way is ControlType.CLASSIC_SWIPE or ControlType.LEGACY_SWIPE,
        "Kind" => way is ControlType.PRO_JOYSTICK or ControlType.LEGACY_SWIPE,
        "Hit" => way == ControlType.PRO_JOYSTICK,
        "Foot" => way == ControlType.LEGACY_SWIPE,
        "Stroke" => way == ControlType.JOYSTICK,
        "Loft" => way == ControlType.CLASSIC_SWIPE,
        _ => true,
    };
}

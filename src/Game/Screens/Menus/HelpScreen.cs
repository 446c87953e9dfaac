using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Lists the controls, and offers demonstrations and hints.</summary>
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
        // Demonstrations load the nets, so they aren't offered during a match.
        var isInMenu = GamePlayController.Existing is null;
        batting.Object.SetActive(isInMenu);
        bowling.Object.SetActive(isInMenu);
        foreach (var row in ofBatting.Transform.Children.Concat(advice.Transform.Children))
        {
            row.Object.SetActive(IsTrueOf(row.Object.Name, (ControlType)Setting.Controls.Chosen));
        }
    }

    /// <summary>True if a help row applies to the chosen batting controls.</summary>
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

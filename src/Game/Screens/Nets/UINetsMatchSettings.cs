using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The pause menu in the nets: change the batsman and bowler, or leave.</summary>
public sealed class UINetsMatchSettings : Component, IScreen, IBackReceiver
{
    [Child("Body/Rows")]
    private readonly SceneObject rows = null!;

    [Child("Body/Button_Next")]
    private readonly Button next = null!;

    [Child("Body/Button_Back")]
    private readonly Button back = null!;

    private readonly List<(ChoiceRow Row, Setting Setting)> choices = [];

    protected override void OnCreated()
    {
        foreach (var (name, setting) in NetsSetting.OfPlayers.Prepend(("BAT OR BOWL", NetsSetting.Player)))
        {
            var row = Layouts.MakeCopy("ChoiceRow", rows);
            row.Name = setting.Key;
            row.RequireComponent<Text>("Label").Value = name;
            choices.Add((row.RequireComponent<ChoiceRow>(), setting));
            choices[^1].Row.Changed += chosen => setting.Chosen = chosen;
        }
        next.Clicked += () =>
        {
            World.Interface.Screens.Close(this);
            Practice.Begin();
        };
        back.Clicked += GameManager.Instance.LeaveNets;
    }

    void IScreen.OnOpened(object? argument)
    {
        foreach (var (row, setting) in choices)
        {
            row.Offer(setting.Values, setting.Chosen);
        }
    }

    /// <summary>As with the match's pause menu, the key that opens it also closes it.</summary>
    bool IBackReceiver.OnBackKey()
    {
        next.Click();
        return true;
    }
}

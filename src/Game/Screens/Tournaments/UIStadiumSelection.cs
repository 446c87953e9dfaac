using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Chooses the ground and time of day for a cup's next match.</summary>
public sealed class UIStadiumSelection : Component, IScreen
{
    private int stadium;
    private int mode;

    [Child("Grounds")]
    private readonly GroundChoice grounds = null!;

    [Child("Light")]
    private readonly ChoiceSet light = null!;

    private static TournamentFactory Cup => TournamentFactory.Instance;

    void IScreen.OnOpened(object? argument)
    {
        var settings = Cup.getTournamentSettings();
        (stadium, mode) = (settings.stadium, settings.stadiumMode);
        Object.RequireComponent<TournamentHead>("Head").Show(Cup, "GROUND");
        var next = Cup.getNextMatch()!;
        Object.Write("Match", $"{NameOf(next.Team)} v {NameOf(next.Against)}, {settings.pitchType.ToString().ToUpperInvariant()} PITCH");
        light.Offer(mode);

        static string NameOf(int team) => GameManager.Instance.GetTeamInfo(team)!.m_DisplayName;
        grounds.Show(stadium, mode == 1);
        World.Interface.Focus = Object.RequireComponent<Button>("Btn_Next");
    }

    protected override void OnCreated()
    {
        light.Changed += chosen => Choose(stadium, chosen);
        grounds.Changed += chosen => Choose(chosen, mode);
        Object.RequireComponent<Button>("Btn_Next").Clicked += () => World.Interface.Screens.Close(this);
    }

    private void Choose(int chosen, int hour)
    {
        (stadium, mode) = (chosen, hour);
        Cup.setGroundOfNextMatch(stadium, mode);
        grounds.Show(stadium, mode == 1);
    }
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Chooses the player's team and the match format for a new cup.</summary>
public sealed class TournamentTeamSelect : Component, IScreen
{
    private const string UsualTeam = "INDIA";

    [Child("Left/Side")]
    private readonly TeamChoice side = null!;

    [Child("Right/Format")]
    private readonly TournamentFormatChoice format = null!;

    private TeamInfo team = null!;

    private static TournamentFactory Cup => TournamentFactory.Instance;

    void IScreen.OnOpened(object? argument)
    {
        var teams = Cup.getAllTeams().Select(static id => GameManager.Instance.GetTeamInfo(id)!).ToList();
        side.Offer(teams);
        Show(teams.Find(static team => team.m_DisplayName == UsualTeam) ?? teams[0]);
        format.Offer(Cup);
        Object.RequireComponent<TournamentHead>("Head").Show(Cup);
        World.Interface.Focus = Object.RequireComponent<Button>("Btn_Next");
    }

    protected override void OnCreated()
    {
        side.Changed += Show;
        Object.RequireComponent<Button>("Btn_Next").Clicked += () =>
        {
            Cup.setUserTeam(team.m_TeamID);
            Cup.setTournamentSettings(format.Settings);
            TournamentStateManager.Begin(this);
        };
    }

    private void Show(TeamInfo chosen)
    {
        team = chosen;
        side.Show(chosen, Badge.Of(chosen).Field, static _ => true);
    }
}

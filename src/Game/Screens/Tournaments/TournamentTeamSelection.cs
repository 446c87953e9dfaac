using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Chooses the three teams of a series, each on its own strip. A strip skips any team already chosen on another.</summary>
public sealed class TournamentTeamSelection : Component, IScreen
{
    // The default teams, as indices into the list of nations.
    private static readonly int[] FirstOffered = [2, 0, 1];

    private readonly SnapStrip[] strips = new SnapStrip[3];
    private readonly int[] chosen = new int[3];
    private List<TeamInfo> teams = [];

    [Child("Right/Format")]
    private readonly TournamentFormatChoice format = null!;

    private static TournamentFactory Cup => TournamentFactory.Instance;

    void IScreen.OnOpened(object? argument)
    {
        FirstOffered.CopyTo(chosen, 0);
        for (var i = 0; i < strips.Length; i++)
        {
            strips[i].Centre(chosen[i]);
            ShowName(i);
        }
        format.Offer(Cup);
        Object.RequireComponent<TournamentHead>("Head").Show(Cup);
        World.Interface.Focus = Object.RequireComponent<Button>("Btn_Next");
    }

    protected override void OnCreated()
    {
        teams = [.. GameManager.Instance.TeamInfo.Where(static team => team.TeamType == Defines.TeamType.International)];
        for (var i = 0; i < strips.Length; i++)
        {
            var number = i;
            strips[i] = Object.RequireComponent<SnapStrip>($"Sides/Side{i + 1}/Strip");
            foreach (var team in teams)
            {
                Layouts.MakeCopy("SeriesSide", strips[i].Object).RequireComponent<TeamBadge>("Badge").Show(team);
            }
            strips[i].CentredChanged += place => Choose(number, place);
        }
        Object.RequireComponent<Button>("Btn_Next").Clicked += () =>
        {
            Cup.setTournamentTeams([.. chosen.Select(place => teams[place].m_TeamID)]);
            Cup.setUserTeam(teams[chosen[0]].m_TeamID);
            Cup.setTournamentSettings(format.Settings);
            TournamentStateManager.Begin(this);
        };
    }

    private void Choose(int strip, int place)
    {
        var way = Math.Sign(place - chosen[strip]);
        if (way != 0 && chosen.Index().Any(other => other.Index != strip && other.Item == place))
        {
            // If the strip ends here, go back to the previous choice.
            if (!strips[strip].Step(way))
            {
                GameManager.Instance.showToastOnUiThread("CAN'T SELECT SAME TEAM.");
                strips[strip].Centre(chosen[strip]);
            }
            return;
        }
        chosen[strip] = place;
        ShowName(strip);
    }

    private void ShowName(int strip)
    {
        var side = Object.FindChild($"Sides/Side{strip + 1}")!;
        side.Write("Name", teams[chosen[strip]].m_DisplayName);
        side.RequireComponent<Image>().Color = Badge.Of(teams[chosen[strip]]).Field;
    }
}

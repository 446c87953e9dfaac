namespace Sulvaret.Game;

// Simulating the computer's matches and seeding the knock-out stage.
public sealed partial class TournamentFactory
{
    // Caches this cup's teams.
    private ComputerMatches? simulator;

    /// <summary>Simulates the fixtures up to the player's next match, or to the end of the cup.</summary>
    public void decideNonUserWinner()
    {
        simulator ??= new ComputerMatches(this);
        while (true)
        {
            var due = Cup.fixtures.FindAll(static match => match is { Team1: not NOT_DECIDED, Team2: not NOT_DECIDED, IsDecided: false });
            foreach (var match in due)
            {
                if (match.Involves(Cup.userTeam))
                {
                    return;
                }
                simulator.Play(match);
            }
            var left = Cup.fixtures.FindAll(match => match.group >= Cup.totalGroups && !match.IsDecided);
            if (left.Count == 0)
            {
                return;
            }
            if (!Seed(left) && due.Count == 0)
            {
                World.Current.Log.Error("{Cup} cannot continue: no team qualifies for the remaining matches", Cup.name);
                return;
            }
        }
    }

    /// <returns>True if any team was newly placed in a match.</returns>
    private bool Seed(List<Match> left)
    {
        var alive = Cup.teamsInKnockoutStage;
        if (alive.Count == 0)
        {
            for (var group = 0; group < Cup.totalGroups; group++)
            {
                alive.AddRange(getGroupStandings(group).Take(Cup.NoOfTeamsInKnockoutStageFromEachGroup).Select(static row => row.Team));
            }
        }
        var (isNew, pairs) = (false, alive.Count / 2);
        switch (Cup.knockoutType)
        {
            case KnockoutType.Bottom_To_Top_Qualifier when alive.Count > 1:
                Place(0, alive[^1], alive[^2]);
                break;
            case KnockoutType.Qualifier:
                // With an odd number of teams left, the first is already in the final.
                var first = alive.Count == Qualified ? 0 : alive.Count % 2;
                for (var i = 0; i < pairs; i++)
                {
                    Place(i, alive[(2 * i) + first], alive[(2 * i) + first + 1]);
                }
                break;
            case KnockoutType.Eliminator when left.Count == Cup.knockoutMatches:
                for (var i = 0; i < pairs; i++)
                {
                    Place(i, alive[i], alive[^(i + 1)]);
                }
                break;
        }
        return isNew;

        void Place(int match, int team1, int team2)
        {
            if (match < left.Count && (left[match].Team1, left[match].Team2) != (team1, team2))
            {
                (left[match].Team1, left[match].Team2, isNew) = (team1, team2, true);
            }
        }
    }
}

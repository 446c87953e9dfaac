using Serilog.Core;

namespace Sulvaret.Game.Tests.Teams;

public class SquadTableTests
{
    [Fact]
    public void A_malformed_line_does_not_affect_the_other_lines()
    {
        var whole = "7,A. Name,1,2,1,2,3,4,5,80,81,82,3,0,0,1,4,50,51,6,70,2,30,1,99";
        var players = SquadTable.Parse($"header\r\n\r\n{whole}\r\n1,too short\r\n{whole.Replace("80", "eighty")}\r\n", "squad", Logger.None);
        Assert.Equal([80, 0], players.Select(player => player.BattingTechnique));
        Assert.Equal((7, "A. Name", 4, 99), (players[0].ID, players[0].Name, players[0].ODIBattingPosition, players[0].JerseyNo));
    }

    [Theory]
    [InlineData(80, 10, 88)]
    [InlineData(90, 10, 95)]
    [InlineData(40, 1, 40)]
    public void Training_never_raises_a_rating_to_the_maximum(int rating, int percent, int expected) =>
        Assert.Equal(expected, PlayerDataBase.Raised(rating, percent));
}

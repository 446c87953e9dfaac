using Sulvaret.Engine.Resources;

namespace Sulvaret.ContentTool.Tests;

public class AuctionTablesTests
{
    /// <summary>A saved auction that names a missing player counts as damaged.</summary>
    [Fact]
    public void New_ratings_do_not_change_who_is_for_sale()
    {
        const string squad = "Data/Squad_new/Australia";
        var content = ContentFolder.Find();
        var rows = content.ReadText(squad)!.Split('\n').Select(static line => line.Split(',')).ToList();
        var star = rows.Single(static row => row[0] == "2");
        foreach (var rating in (string[])["BattingTechnique", "BattingTiming", "BattingAggression"])
        {
            star[Array.IndexOf(rows[0], rating)] = "40";
        }
        var changed = new MemoryResources(content) { [squad] = string.Join('\n', rows.Select(static row => string.Join(',', row))) };

        Assert.Equal(PlayersForSale(content), PlayersForSale(changed));
    }

    private static IEnumerable<string> PlayersForSale(IResourceStore content) =>
        AuctionTables.Make(content).First().Text.Split('\n').Select(static line => line.Split(',')[0]).Order();
}

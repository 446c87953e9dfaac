using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Builds the supporters' flags among the rows.</summary>
internal sealed class FlagBuilder(VenueLook venue, Structure cutOut)
{
    private readonly Random chance = new(11);

    public void Build()
    {
        foreach (var stand in venue.Stands)
        {
            foreach (var tier in stand.Tiers)
            {
                var count = (int)((stand.To - stand.From) / (stand.IsBank ? 10 : 6));
                for (var i = 0; i < count; i++)
                {
                    var heading = stand.From + 2 + (Next() * (stand.To - stand.From - 4));
                    var row = chance.Next(Math.Min(tier.Rows - 1, 9));
                    var hand = GroundPlan.Place(heading, tier.Offset + ((row + 0.3f) * stand.RowDepth), tier.Height + (row * tier.Rise) + 1.5f);
                    var color = chance.Next(3) == 0 ? venue.Away : chance.Next(4) == 0 ? Rgba.Hex(0xf4f4f2) : venue.Home;
                    var width = 1.5f + (Next() * 0.7f);
                    cutOut.Post(hand, 1.6f, 0.05f, heading, Coat.Of(0xe0e0e0));
                    cutOut.Cloth(hand + new Vector3(0, 1.6f, 0), GroundPlan.Right(heading) * width, width * 0.62f, color);
                }
            }
        }
    }

    private float Next() => chance.NextSingle();
}

using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Tables;

public class MathUtilitiesTests
{
    [Theory]
    [InlineData(0, -20, 20, -20)]
    [InlineData(1, -20, 20, 19)]
    [InlineData(0.5f, 0, 2, 0)]
    [InlineData(0.9f, 0, 1, 0)]
    public void A_random_value_stays_within_its_range(float randomiser, int start, int end, int expected) =>
        Assert.Equal(expected, MathUtilities.getRandomFromRange(randomiser, start, end));

    [Theory]
    [InlineData(0, "a")]
    [InlineData(0.49f, "a")]
    [InlineData(0.51f, "b")]
    [InlineData(1, "c")]
    public void The_first_item_of_a_list_is_picked_more_often_than_the_last(float randomiser, string expected) =>
        Assert.Equal(expected, MathUtilities.getRandomFromList(randomiser, ["a", "b", "c"]));

    [Theory]
    [InlineData(-3, 0)]
    [InlineData(4, 4)]
    [InlineData(15, 10)]
    public void The_nearest_point_on_a_segment_is_clamped_to_its_ends(float z, float expected)
    {
        var nearest = MathUtilities.ProjectPointOnLineSegment(Vector3.Zero, new Vector3(0, 0, 10), new Vector3(2, 1, z));
        Assert.Equal(new Vector3(0, 0, expected), nearest);
    }

    /// <summary>A fielder stops short of the ball on the ground, and does not run back for one at his feet.</summary>
    [Theory]
    [InlineData(10, 1.5f, 8.5f)]
    [InlineData(1, 1.5f, 0)]
    public void A_fielder_stops_short_of_the_ball(float distance, float offset, float expected)
    {
        var place = MathUtilities.getPosToMove(new Vector3(0, 1, 0), new Vector3(distance, 2, 0), offset);
        Assert.Equal(expected, place.X, 4);
        Assert.Equal(0, place.Y);
    }

    /// <summary>In left-handed coordinates, a right turn about the up axis is positive.</summary>
    [Theory]
    [InlineData(0, 90, 90)]
    [InlineData(0, 270, -90)]
    [InlineData(350, 20, 30)]
    [InlineData(20, 350, -30)]
    public void A_rotation_is_signed_by_the_shorter_way_round(float from, float to, float expected) =>
        Assert.Equal(expected, MathUtilities.GetSignedAngleOfRotation(Turn.FromAngles(0, from), Turn.FromAngles(0, to), Vector3.UnitY), 2);

    [Theory]
    [InlineData("FF0000", 1, 1)]
    [InlineData("#FF000080", 1, 0.50196f)]
    [InlineData("no colour", 0, 0)]
    public void Hex_colours_are_parsed_with_or_without_a_hash(string text, float red, float alpha)
    {
        var color = MathUtilities.GetColorFromHex(text);
        Assert.Equal(red, color.R, 4);
        Assert.Equal(alpha, color.A, 4);
    }

    [Theory]
    [InlineData(15, 43)]
    [InlineData(71, 43)]
    [InlineData(99, 43)]
    [InlineData(35, 35)]
    [InlineData(117, 45)]
    [InlineData(112, 112)]
    public void All_styles_of_a_shot_share_one_row(int shot, int row) =>
        Assert.Equal(row, (int)((BatsmanAnimationData.AnimationIndex)shot).GetBalancedEquivalentIndex());
}

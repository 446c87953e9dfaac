using static Sulvaret.Game.FielderController.FielderType;

namespace Sulvaret.Game;

/// <summary>Describes a field as a batsman would see it: how many slips there are and where the gaps are.</summary>
public static class FieldDescription
{
    /// <summary>A fielder more than this many metres from the middle of the pitch is in the deep.</summary>
    private const float Deep = 45;

    /// <summary>A side with this many fielders or fewer counts as open.</summary>
    private const int FewMen = 2;

    private static readonly string[] Numbers = ["NO", "ONE", "TWO", "THREE", "FOUR", "FIVE", "SIX", "SEVEN", "EIGHT", "NINE"];

    /// <param name="places">Positions for a right-hander, so the off side is x &lt; 0.</param>
    public static string Of(IEnumerable<FieldingArrangementData> places)
    {
        var (slips, off, leg, deep) = (0, 0, 0, 0);
        foreach (var place in places)
        {
            if ((FielderController.FielderType)place.index is Slip1 or Slip2 or Slip3)
            {
                slips++;
                continue;
            }
            deep += place.position.Length() > Deep ? 1 : 0;
            off += place.position.X < 0 ? 1 : 0;
            leg += place.position.X >= 0 ? 1 : 0;
        }
        var behind = $"{Numbers[slips]} SLIP{(slips > 1 ? "S" : "")}";
        return leg <= FewMen ? behind + ", LEG SIDE OPEN"
            : off <= FewMen ? behind + ", OFF SIDE OPEN"
            : $"{behind}, {Numbers[Math.Min(deep, Numbers.Length - 1)]} DEEP";
    }
}

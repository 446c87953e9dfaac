using static Sulvaret.Game.FielderController.FielderType;

namespace Sulvaret.Game;

/// <summary>Says of a field what a batsman would look for: who waits behind him, and where there is room.</summary>
public static class FieldDescription
{
    /// <summary>Metres from the middle of the pitch beyond which a man saves fours.</summary>
    private const float Deep = 45;

    /// <summary>A side with no more men than these is open.</summary>
    private const int FewMen = 2;

    private static readonly string[] Numbers = ["NO", "ONE", "TWO", "THREE", "FOUR", "FIVE", "SIX", "SEVEN", "EIGHT", "NINE"];

    /// <param name="places">As a right-hander's field: the off side lies below x = 0.</param>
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

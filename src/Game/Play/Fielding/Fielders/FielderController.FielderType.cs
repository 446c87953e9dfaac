namespace Sulvaret.Game;

public sealed partial class FielderController
{
    /// <summary>Turns "DeepMidWicket2" into DEEP MIDWICKET.</summary>
    internal static string Spell(string place) =>
        string.Concat(place.TrimEnd('1', '2', '3', '4', '5').Select(static (letter, i) => i > 0 && char.IsUpper(letter) ? " " + letter : letter.ToString()))
            .Replace("Mid Wicket", "Midwicket", StringComparison.Ordinal)
            .Replace("Backwards", "Backward", StringComparison.Ordinal)
            .ToUpperInvariant();

    /// <summary>Fielding positions, which are also row numbers in the field table. A numeric suffix distinguishes depths.</summary>
    public enum FielderType
    {
        None = -1,
        FineLeg1,
        FineLeg2,
        LongLeg1,
        LongLeg2,
        LongLeg3,
        DeepSquareLeg1,
        DeepSquareLeg2,
        DeepSquareLeg3,
        DeepMidWicket1,
        DeepMidWicket2,
        DeepMidWicket3,
        LongOn1,
        LongOn2,
        LongOn3,
        LongOff1,
        LongOff2,
        LongOff3,
        DeepExtraCover1,
        DeepExtraCover2,
        DeepExtraCover3,
        DeepPoint1,
        DeepPoint2,
        DeepPoint3,
        WideThirdMan1,
        WideThirdMan2,
        WideThirdMan3,
        ThirdMan1,
        ThirdMan2,
        ThirdMan3,
        ShortFineLeg1,
        BackwardsSquareLeg2,
        BackwardsSquareLeg3,
        BackwardsSquareLeg4,
        BackwardsSquareLeg5,
        SquareLeg2,
        SquareLeg3,
        SquareLeg4,
        MidWicket2,
        MidWicket3,
        MidOn2,
        MidOn4,
        MidOff2,
        MidOff4,
        Cover3,
        ExtraCover2,
        Point2,
        Point4,
        BackwardPoint1,
        ShortThirdMan1,
        ShortThirdMan3,
        LegSlip1,
        Gully2,
        Slip1,
        Slip2,
        Slip3,
        ShortLeg,
        SillyPoint,
        TotalPos,
    }
}

namespace Sulvaret.Game;

/// <summary>The facial bones, numbered after the body's. Left means the figure's left.</summary>
internal enum FaceBone
{
    LeftEye = Skeleton.Bones,
    RightEye,

    /// <summary>Both upper lids.</summary>
    Lids,
    Brows,
    Jaw,

    /// <summary>The corner of the mouth and the cheek above it.</summary>
    LeftCheek,
    RightCheek,

    /// <summary>The open mouth, hidden behind the skin when not in use.</summary>
    Mouth,

    /// <summary>The total number of body and face bones.</summary>
    Count,
}

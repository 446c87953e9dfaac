namespace Sulvaret.Game;

/// <summary>What moves in a face, numbered on from the bones of the body. Left is his own left.</summary>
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

    /// <summary>The open mouth, which lies under the skin until he laughs.</summary>
    Mouth,

    /// <summary>How many bones body and face have together.</summary>
    Count,
}

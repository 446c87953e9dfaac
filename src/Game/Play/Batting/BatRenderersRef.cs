using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>References to the parts of a batsman's rig.</summary>
public sealed class BatRenderersRef : Component
{
    /// <summary>Where the helmet camera sits, and where it looks.</summary>
    public Transform goProcamRig = null!;
    public Transform goProcamLookAt = null!;

    public Transform footTipLeft = null!;
    public Transform footTipLeft_back = null!;
    public Transform footTipRight = null!;
    public Transform footTipRight_back = null!;

    public CapsuleCollider[] bodyColliders = [];

    /// <summary>A right-hander's bat. The rig is mirrored for him, so his bottom hand is its left hand.</summary>
    public Transform batRoot_L = null!;
    public Transform batRoot_R = null!;

    public CapsuleCollider LPadCollider = null!;
    public CapsuleCollider RPadCollider = null!;
}

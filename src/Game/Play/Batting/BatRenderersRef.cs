using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>The parts of one batsman's rig that others ask for.</summary>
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

    /// <summary>The bat of a right-hander, whose lower hand is the left of the mirrored rig.</summary>
    public Transform batRoot_L = null!;
    public Transform batRoot_R = null!;

    public CapsuleCollider LPadCollider = null!;
    public CapsuleCollider RPadCollider = null!;
}

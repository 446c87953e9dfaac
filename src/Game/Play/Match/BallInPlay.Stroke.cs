using static Sulvaret.Game.BatsmanController;
using AnimationIndex = Sulvaret.Game.BatsmanAnimationData.AnimationIndex;

namespace Sulvaret.Game;

/// <summary>What the striker wishes to do with it, and does.</summary>
public sealed partial class BallInPlay
{
    public AnimationIndex Shot { get; set; } = AnimationIndex.kNone;

    /// <summary>The person's own.</summary>
    public AnimationIndex PlayersShot { get; set; } = AnimationIndex.kReady;

    /// <summary>A shot was asked for; every later wish is ignored.</summary>
    public bool IsShotChosen { get; set; }

    public ShotType ShotType { get; set; } = ShotType.Defensive;

    public ProShotType Footwork { get; set; } = ProShotType.Frontfoot;

    /// <summary>Loft toggle of the classic swipe scheme.</summary>
    public bool IsLoftOn { get; set; }

    /// <summary>The simple controls' pick; -1 for none.</summary>
    public int SimplePick { get; set; } = -1;

    /// <summary>A shot of the wished kind that lends its force and loft where this length had none; -1 for none.</summary>
    public float ShotOfPower { get; set; } = -1;

    /// <summary>The striker is on his way off.</summary>
    public bool HasWalked { get; set; }
}

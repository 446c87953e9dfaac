using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>Bat, pads and trunk along every batting motion: what the simulation needs of a pose, without making one.</summary>
public static class BattingTracks
{
    /// <summary>The pose at the animator's present moment, mirrored as its state says.</summary>
    public static BattingPose At(Animator animator) => throw new NotImplementedException();
}

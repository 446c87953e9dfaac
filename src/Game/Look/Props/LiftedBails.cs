using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Stumps at the parent's origin, with bails that follow the umpire's hands once he takes hold of them.</summary>
internal sealed class LiftedBails(ActorFigure umpire, Transform[] bails) : Component, IAfterFrameStep
{
    /// <summary>Seconds into the clip "ump_bails_off" at which his fingers close.</summary>
    private const float TakenAt = 1.35f;

    /// <summary>Seconds for a bail to move from the stumps to his fingers.</summary>
    private const float Slip = 0.25f;

    public static void Build(SceneObject parent, ActorFigure umpire)
    {
        var wicket = new SceneObject("Wicket", parent) { Layer = parent.Layer };
        var bails = WicketModel.BuildPieces(wicket, new Material("lit")).Bails;
        wicket.AddComponent(new LiftedBails(umpire, [.. bails.Select(static bail => bail.Transform)]));
    }

    void IAfterFrameStep.AfterFrameStep()
    {
        var held = Ease.Smooth(TakenAt, TakenAt + Slip, umpire.Object.RequireComponent<Animator>().StateTime);
        for (var i = 0; i < bails.Length; i++)
        {
            var rest = Transform.Point(WicketModel.RestOfBail(i));
            var hand = Vector3.Dot(rest - umpire.Transform.Position, umpire.Transform.Right) < 0 ? -1 : 1;
            // Between finger and thumb, a little ahead of the palm.
            var fingers = umpire.Pose.Palm(hand) + (umpire.Transform.Forward * 0.06f);
            bails[i].Position = Vector3.Lerp(rest, fingers, held);
        }
    }
}

namespace Sulvaret.Game;

/// <summary>A bottle in a player's right hand: upright, and tipped towards his mouth when he raises it.</summary>
internal sealed class WaterBottle(ActorFigure holder) : Component, IAfterFrameStep
{
    public static void Build(ActorFigure holder)
    {
        var bottle = new PropDraft();
        bottle.Turned(default, [new(0.02f, 0.11f), new(0.036f, 0.07f), new(0.036f, -0.1f), new(0.036f, -0.1f), new(0, -0.1f)], 12, PropDraft.Glossy(0x58b8ea));
        bottle.Turned(default, [new(0, 0.15f), new(0.011f, 0.15f), new(0.011f, 0.13f), new(0.022f, 0.125f), new(0.022f, 0.105f)], 12, PropDraft.Glossy(0xf4f6f8));
        bottle.Show("Bottle", holder.Object).AddComponent(new WaterBottle(holder));
    }

    void IAfterFrameStep.AfterFrameStep()
    {
        var palm = holder.Pose.Palm(1);
        var tipped = -holder.Transform.Forward - (0.3f * Vector3.UnitY);
        var axis = Vector3.Normalize(Vector3.Lerp(Vector3.UnitY, tipped, Ease.Smooth(1.3f, 1.6f, palm.Y)));
        Transform.Place(palm, Frame.Arc(Vector3.UnitY, axis));
    }
}

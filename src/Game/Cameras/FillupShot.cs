using System.Numerics;

namespace Sulvaret.Game;

/// <summary>A slow look over the ground while a wipe or a pause fills the time: one of two, by chance.</summary>
public sealed class FillupShot : Component, ILateTickable
{
    private static readonly (Vector3 From, Vector3 To, Vector3 Aim)[] Shots =
    [
        (new(-52, 17, -46), new(-40, 15, -58), new(0, 0, 4)),
        (new(38, 9, 58), new(50, 11, 48), new(0, 1, -4)),
    ];

    private int shot;
    private float seconds;

    public bool isEnabled => Object.IsActiveInHierarchy;

    public void Begin()
    {
        shot = World.Random.Range(0, Shots.Length);
        seconds = 0;
        Place();
    }

    public void LateTick()
    {
        seconds += World.Clock.RealFrameTime;
        Place();
    }

    private void Place()
    {
        var (from, to, aim) = Shots[shot];
        Transform.Position = Vector3.Lerp(from, to, MathF.Min(1, seconds / 12));
        Transform.LookAt(aim);
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Television in the hall. It cuts for a reason: who speaks, who has bought; men who bid against each other stay in one picture.</summary>
public sealed class HallCameras : Component, IFrameStep
{
    private AuctionHall hall = null!;
    private Camera camera = null!;
    private Vector3 eye;
    private Vector3 target;

    internal void Watch(AuctionHall hall)
    {
        this.hall = hall;
        camera = new SceneObject("Camera", Object).AddComponent(
            new Camera { NearPlane = 0.2f, FarPlane = 60, Clear = ClearMode.Color, ClearColor = Rgba.Hex(0x04060c) });
        ShowWide();
    }

    internal void ShowWide() => Look(new(-3.9f, 3.55f, -5.6f), new(0.35f, 1.75f, 7.5f), 40);

    internal void ShowRoom() => Look(new(2.9f, 2.9f, 8.6f), new(-0.5f, 0.95f, -0.6f), 46);

    internal void ShowAuctioneer() => Look(new(-2.1f, 1.95f, 4.9f), new(0.02f, 1.98f, 9), 21);

    internal void ShowTable(int table)
    {
        var (edge, heading, _) = HallPlan.Table(table);
        var (ahead, right) = (HallPlan.Ahead(heading), HallPlan.Right(heading));
        Look(edge + (ahead * 4.5f) + (right * -1.5f) + new Vector3(0, 1.72f, 0), edge + (ahead * 0.1f) + new Vector3(0, 0.93f, 0), 27, table);
    }

    void IFrameStep.FrameStep()
    {
        var drift = (float)Math.Sin(World.Clock.Time * 0.21) * 0.012f;
        camera.Transform.Position = eye + (Vector3.Cross(Vector3.UnitY, target - eye) * drift);
        camera.Transform.LookAt(target);
    }

    private void Look(Vector3 from, Vector3 at, float fieldOfView, int near = -1)
    {
        (eye, target, camera.FieldOfView) = (from, at, fieldOfView);
        // 25 men are in the room: only the table in the picture has its full bodies and throws shadows.
        foreach (var table in hall.Tables.Values)
        {
            table.SetDetail(table.tableNum == near, table.tableNum == near ? 25 : fieldOfView * 0.22f);
        }
    }
}

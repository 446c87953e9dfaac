using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The small picture of the bowler that a batting player sees.</summary>
public sealed class BowlerMiniScreen : Component
{
    private const string CameraName = "BowlerMiniScreen_Camera";

    public SceneObject? cameraBowlerScreen;

    /// <summary>From beside his run-up.</summary>
    public static void BuildCamera(SceneObject match)
    {
        var camera = PictureWindow.BuildCamera(match, CameraName, new Vector3(7, 1.8f, -24), new Vector3(0, 1, -30), 22);
        camera.AddComponent(new ReplayCamType { type = Defines.ReplayCameraType.BowlerMiniScreen });
        camera.AddComponent<CameraLookat>();
    }

    protected override void OnStarted()
    {
        if (cameraBowlerScreen is not { } camera)
        {
            return;
        }
        // The camera stands on the side from which he runs up.
        var place = camera.Position;
        place.X = GamePlayController.Instance.m_BowlerController.IsOnLeft ? -MathF.Abs(place.X) : MathF.Abs(place.X);
        camera.Position = place;
        Aim();
    }

    protected override void OnEnabled()
    {
        cameraBowlerScreen ??= GamePlayController.Existing?.Object.FindChild(CameraName);
        Object.RequireComponent<PictureWindow>().Camera = cameraBowlerScreen?.GetComponent<Camera>();
        Aim();
        cameraBowlerScreen?.SetActive(true);
    }

    protected override void OnDisabled() => cameraBowlerScreen?.SetActive(false);

    private void Aim()
    {
        if (cameraBowlerScreen?.GetComponent<CameraLookat>() is { } look && GamePlayController.Existing?.m_BowlerController is { } bowler)
        {
            look.currentTarget = bowler.Transform;
        }
    }
}

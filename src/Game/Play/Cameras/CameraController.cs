using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>Holds the views of the whole field, one from each side of the ground.</summary>
public sealed class CameraController : Component
{
    private ReplayCamType[] cameras = [];

    /// <summary>The view in which the ball travels away from the camera, into the gap.</summary>
    /// <param name="way">The ball's direction.</param>
    public ReplayCameraType Facing(Vector3 way) => cameras.MaxBy(camera => Vector3.Dot(camera.Transform.Forward with { Y = 0 }, way))!.type;

    protected override void OnStarted() => cameras =
    [
        .. Transform.Children.Select(static child => child.Object.GetComponent<ReplayCamType>())
            .OfType<ReplayCamType>().Where(static camera => camera.type is >= ReplayCameraType.FieldViewStraight and <= ReplayCameraType.FieldViewBack),
    ];
}

namespace Sulvaret.Game;

/// <summary>Leaves out fielders who stand between a side-on camera and the crease: of them only a head would be seen.</summary>
public sealed class ClearLens : Component, IAfterFrameStep
{
    /// <summary>Metres from the camera, along the ground.</summary>
    private const float Reach = 5.5f;

    public void AfterFrameStep()
    {
        var eye = Transform.Position;
        ShowFielders(fielder => Vector2.Distance(new(eye.X, eye.Z), new(fielder.Position.X, fielder.Position.Z)) > Reach);
    }

    protected override void OnDisabled() => ShowFielders(static _ => true);

    private static void ShowFielders(Func<Transform, bool> isShown)
    {
        foreach (var fielder in GamePlayController.Existing?.m_FieldingManager?.m_Fielders ?? [])
        {
            if (fielder.Object.GetComponent<ActorFigure>() is { } figure)
            {
                figure.Opacity = isShown(fielder.Transform) ? 1 : 0;
            }
        }
    }
}

namespace Sulvaret.Game;

/// <summary>Leaves out fielders who stand between a side-on camera and the crease: of them only a head would be seen.</summary>
public sealed class ClearLens : Component, IAfterFrameStep
{
    /// <summary>Metres from the camera, along the ground.</summary>
    private const float Reach = 5.5f;

    public void AfterFrameStep() => ShowFielders(beyond: Reach);

    protected override void OnDisabled() => ShowFielders(beyond: 0);

    private void ShowFielders(float beyond)
    {
        if (GamePlayController.Existing?.m_FieldingManager is not { } fielding)
        {
            return;
        }
        var eye = Transform.Position;
        foreach (var fielder in fielding.m_Fielders)
        {
            if (fielder.Object.GetComponent<ActorFigure>() is { } figure)
            {
                figure.Opacity = MathUtilities.GetDistanceExcludingYAxis(eye, fielder.Transform.Position) >= beyond ? 1 : 0;
            }
        }
    }
}

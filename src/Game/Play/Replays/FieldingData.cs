namespace Sulvaret.Game;

/// <summary>One fielder's part in a recorded delivery.</summary>
public sealed class FieldingData
{
    public string sceneObjectName = "";
    /// <summary>The fielder's position when the run-up started.</summary>
    public Vector3 position;
    public FielderController.FielderType type;
    public float randomiser;
    /// <summary>True if the fielder was sent after the ball.</summary>
    public bool isActivated;
    public FieldingManager.IntersectionInfo intersectionData = new();
    /// <summary>Where the bowler meets the ball; not used for other fielders.</summary>
    public Vector3 IntersectionPoint;
}

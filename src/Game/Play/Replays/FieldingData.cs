namespace Sulvaret.Game;

/// <summary>One fielder's part in a recorded delivery.</summary>
public sealed class FieldingData
{
    public string sceneObjectName = "";
    /// <summary>Where he stood when the run-up began.</summary>
    public Vector3 position;
    public FielderController.FielderType type;
    public float randomiser;
    /// <summary>He was sent after the ball.</summary>
    public bool isActivated;
    public FieldingManager.IntersectionInfo intersectionData = new();
    /// <summary>Where the bowler meets the ball; not used for other fielders.</summary>
    public Vector3 IntersectionPoint;
}

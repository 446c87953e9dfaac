/*
 * Gives a ground's root object a component with three object references and calls for mode, light
 * and side screens. VenueScene.Build adds it without assigning the references, so readers must
 * allow for null. The calls throw NotImplementedException and change nothing in the scene.
 */
namespace Sulvaret.Game;

/// <summary>The venue around the match: its ground, lights, crowd and time of day.</summary>
public sealed partial class Stadium : Component
{
    public SceneObject? m_InnerCircle;
    public SceneObject? m_OuterCircle;
    public SceneObject? m_Ground;

    public void SetStadiumMode(GameManager.StadiumMode mode) => throw new NotImplementedException();

    public void SetObjectsActive() => throw new NotImplementedException();

    public void LookLightAt(Transform target) => throw new NotImplementedException();

    public void HideLight() => throw new NotImplementedException();

    public void ShowLight() => throw new NotImplementedException();

    public void ResetLight() => throw new NotImplementedException();

    public void ShowSideScreenCam() => throw new NotImplementedException();

    public void HideSideScreenCam() => throw new NotImplementedException();
}

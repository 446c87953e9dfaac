namespace Sulvaret.Engine.Graphics;

/// <summary>A component on a camera's object that is called before and after the camera draws.</summary>
public interface ICameraListener
{
    void BeforeRendering(Camera camera);

    void AfterRendering(Camera camera);
}

namespace Sulvaret.Engine.Graphics;

/// <summary>A component beside a camera that prepares or restores something around its drawing.</summary>
public interface ICameraListener
{
    void BeforeRendering(Camera camera);

    void AfterRendering(Camera camera);
}

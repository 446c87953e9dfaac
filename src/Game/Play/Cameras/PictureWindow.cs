using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A window in the interface that shows the match through its own camera.</summary>
public sealed class PictureWindow : Graphic
{
    /// <summary>The window's camera. It must have no viewport until the window has been laid out.</summary>
    public Camera? Camera { get; set; }

    // Drawn over the window's own contents.
    private const int Order = 100;

    /// <summary>Creates a camera that stays inactive, with no viewport, until a window uses it.</summary>
    public static SceneObject BuildCamera(SceneObject parent, string name, Vector3 position, Vector3 aim, float fieldOfView)
    {
        var camera = new SceneObject(name, parent) { Position = position };
        camera.Transform.LookAt(aim);
        camera.AddComponent(new Camera { FieldOfView = fieldOfView, Order = Order, Viewport = default });
        camera.SetActive(false);
        return camera;
    }

    protected override void Draw(Brush brush, Area area)
    {
        if (Camera is { } camera)
        {
            camera.Viewport = World.Interface.ShareOfWindow(area);
        }
        brush.Outline(area, World.Interface.Styles.Color("Board"), 4, 4);
    }
}

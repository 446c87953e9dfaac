using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A window in the interface through which a camera of its own looks at the match.</summary>
public sealed class PictureWindow : Graphic
{
    /// <summary>It must not have a viewport before its window has a place.</summary>
    public Camera? Camera { get; set; }

    // Over whatever the window itself shows.
    private const int Order = 100;

    /// <summary>Places a camera that is off, and sees nothing, until a window uses it.</summary>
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

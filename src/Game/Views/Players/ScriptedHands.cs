using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Turns the scripted player's actions into input events for its device.</summary>
/// <param name="device">The only device to use; null uses the keyboard, and the pointer when asked to.</param>
internal sealed class ScriptedHands(World world, InputDevice? device)
{
    private readonly List<Key> held = [];

    public InputDevice? Device => device;

    public void Hold(Key key)
    {
        world.Input.PressKey(key);
        held.Add(key);
    }

    /// <summary>Pushes one of the match's on-screen sticks, or its equivalent on the current device.</summary>
    public void Steer(Vector2 way, string stick)
    {
        switch (device)
        {
            case InputDevice.Gamepad:
                world.Input.LeftStick = way;
                break;
            case InputDevice.Pointer when Find(stick) is { IsActiveInHierarchy: true } onScreen:
                var place = onScreen.RequireComponent<Element>().Bounds;
                world.Input.MovePointer(world.Interface.PointerOn(place.Centre + (new Vector2(way.X, -way.Y) * place.Width * 0.4f)));
                world.Input.PressPointer();
                break;
            case not InputDevice.Pointer:
                Hold(way.X < 0 ? Key.Left : way.X > 0 ? Key.Right : way.Y < 0 ? Key.Down : Key.Up);
                break;
        }
    }

    /// <summary>Presses one of the match's buttons if it is available.</summary>
    public void Press(string path)
    {
        if (Find(path)?.GetComponent<Button>() is { CanBePressed: true } button)
        {
            Press(button);
        }
    }

    public void Press(Button button)
    {
        if (device == InputDevice.Pointer)
        {
            Click(button);
        }
        else
        {
            Hold(device == InputDevice.Gamepad ? button.PadKey : button.Key);
        }
    }

    public void Click(Button button)
    {
        world.Input.MovePointer(world.Interface.PointerOn(button.GetComponent<Element>()!.Bounds.Centre));
        world.Input.PressPointer();
    }

    public void LetGo()
    {
        foreach (var key in held)
        {
            world.Input.ReleaseKey(key);
        }
        held.Clear();
        world.Input.LeftStick = Vector2.Zero;
        world.Input.ReleasePointer();
    }

    /// <summary>Finds a match control by its path.</summary>
    public static SceneObject? Find(string control) => GamePlayController.Instance.m_UIInGameHUD.m_MainPanelHUD.FindChild(control);
}

using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A menu row that cycles through several values: selecting it moves to the next, and left and right go either way.</summary>
public sealed class ChoiceRow : Component, IFrameStep
{
    private Button button = null!;
    private Text value = null!;
    private IReadOnlyList<string> names = [];

    public event Action<int>? Changed;

    public int Chosen { get; private set; }

    public void Offer(IReadOnlyList<string> values, int chosen)
    {
        value ??= Object.FindDescendant("Value")!.RequireComponent<Text>();
        (names, Chosen) = (values, Math.Clamp(chosen, 0, values.Count - 1));
        value.Value = names[Chosen];
    }

    public void FrameStep()
    {
        if (World.Interface.Focus != button)
        {
            return;
        }
        var input = World.Input;
        if (input.IsPressed(Key.Left) || input.IsPressed(Key.PadLeft))
        {
            World.Interface.TellPress();
            Turn(-1);
        }
        else if (input.IsPressed(Key.Right) || input.IsPressed(Key.PadRight))
        {
            World.Interface.TellPress();
            Turn(1);
        }
    }

    protected override void OnCreated()
    {
        button = Object.RequireComponent<Button>();
        button.Clicked += () => Turn(IsPointerOnBackArrow ? -1 : 1);
    }

    /// <summary>The back arrow is just to the left of the value.</summary>
    private bool IsPointerOnBackArrow
    {
        get
        {
            const float widthOfArrow = 80;
            var toValue = value.Object.RequireComponent<Element>().Bounds.X - World.Interface.PointerPlace.X;
            return World.Input.LastDevice == InputDevice.Pointer && toValue is > 0 and < widthOfArrow;
        }
    }

    private void Turn(int step)
    {
        Offer(names, (Chosen + step + names.Count) % names.Count);
        Changed?.Invoke(Chosen);
    }
}

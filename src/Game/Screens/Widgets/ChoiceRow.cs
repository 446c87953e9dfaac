using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A menu row that cycles through several values: selecting it moves to the next, and left and right go either way.</summary>
public sealed class ChoiceRow : Component
{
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

    protected override void OnCreated()
    {
        var button = Object.RequireComponent<Button>();
        button.Clicked += () => Turn(IsPointerOnBackArrow ? -1 : 1);
        button.Turned += Turn;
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

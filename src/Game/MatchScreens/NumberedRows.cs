using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Numbers the buttons of a list that can be seen, from the top, and lets the number keys press them.</summary>
public sealed class NumberedRows : Component, IFrameStep
{
    public void FrameStep()
    {
        var number = 0;
        foreach (var child in Transform.Children)
        {
            if (!child.Object.IsActiveSelf || child.Object.GetComponent<Button>() is not { } button)
            {
                continue;
            }
            number++;
            var key = Key.D0 + number;
            if (button.Key != key)
            {
                button.Key = key;
                child.Object.FindChild("Number")!.RequireComponent<Text>().Value = number.ToString();
            }
        }
    }
}

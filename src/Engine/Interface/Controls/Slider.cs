using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>A value clamped to a range.</summary>
public sealed class Slider : Component
{
    private float value;

    public float Minimum { get; set; }

    public float Maximum { get; set; } = 1;

    public float Value
    {
        get => Math.Clamp(value, Minimum, Maximum);
        set => this.value = Math.Clamp(value, Minimum, Maximum);
    }
}

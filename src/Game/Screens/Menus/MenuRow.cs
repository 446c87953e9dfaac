using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A menu row. The focused row is larger and shows an arrow.</summary>
public sealed class MenuRow : Component, IFrameStep
{
    private const float Height = 64;
    private const float HeightWithFocus = 104;

    [Child("Label")]
    private readonly Text label = null!;

    [Child("End")]
    private readonly SceneObject end = null!;

    private Button button = null!;
    private Element element = null!;
    private TextStyle small = null!;
    private TextStyle large = null!;

    public void FrameStep()
    {
        var hasFocus = World.Interface.Focus == button;
        if (end.IsActiveSelf != hasFocus)
        {
            end.SetActive(hasFocus);
            element.Height = hasFocus ? HeightWithFocus : Height;
            label.Style = hasFocus ? large : small;
        }
    }

    protected override void OnCreated()
    {
        (button, element) = (Object.RequireComponent<Button>(), Object.RequireComponent<Element>());
        (small, large) = (World.Interface.Styles.Text("name") with { Size = 44 }, World.Interface.Styles.Text("strong") with { Size = 72 });
    }
}

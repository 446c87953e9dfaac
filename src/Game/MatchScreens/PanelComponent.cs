using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game;

/// <summary>
/// A panel that is shown by its canvas, not by its object: hidden, it keeps its state and its work goes on.
/// </summary>
public sealed class PanelComponent : Component
{
    private Canvas? canvas;
    private Action? onClose;
    private Action? onBack;

    public event Action? onShow;

    public event Action? onHide;

    public bool canBack { get; set; }

    public bool canClose { get; set; }

    public bool IsShown => canvas is { Enabled: true };

    /// <summary>Finds the canvas. Call it before showing a panel whose object was never active.</summary>
    public void Initialize() => canvas = GetComponent<Canvas>();

    public void Show() => Switch(true, onShow);

    public void Hide() => Switch(false, onHide);

    public void RegisterOnBack(Action handler)
    {
        onBack += handler;
        canBack = true;
    }

    public void UnregisterOnBackHandler(Action handler)
    {
        onBack -= handler;
        canBack = onBack is not null;
    }

    public void RegisterOnClose(Action handler)
    {
        onClose += handler;
        canClose = true;
    }

    public void UnregisterOnCloseHandler(Action handler)
    {
        onClose -= handler;
        canClose = onClose is not null;
    }

    protected override void OnCreated() => Initialize();

    private void Switch(bool isShown, Action? listeners)
    {
        if (canvas is null)
        {
            return;
        }
        canvas.Enabled = isShown;
        canvas.TakesPointer = isShown;
        listeners?.Invoke();
    }
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Lets a screen's surroundings decide what its back and close buttons do. It lies on the screen's root object, whose row
/// has <see cref="BackRule.Own"/>.
/// </summary>
public sealed class PanelComponent : Component, IBackReceiver
{
    private Action? onBack;
    private Action? onClose;

    public event Action? onShow;

    public event Action? onHide;

    /// <summary>Somebody answers the back button.</summary>
    public bool canBack => onBack is not null;

    public bool canClose => onClose is not null;

    private string Screen => World.Interface.Screens.NameOf(this)
        ?? throw new InvalidOperationException($"{Object.Path} is no screen.");

    public void Show() => World.Interface.Screens.Open(Screen);

    public void Hide() => World.Interface.Screens.Close(Screen);

    public void RegisterOnBack(Action handler) => onBack += handler;

    public void UnregisterOnBackHandler(Action handler) => onBack -= handler;

    public void RegisterOnClose(Action handler) => onClose += handler;

    public void UnregisterOnCloseHandler(Action handler) => onClose -= handler;

    public void OnBack() => Tell(onBack);

    public void OnClose() => Tell(onClose);

    bool IBackReceiver.OnBackKey()
    {
        if (canBack)
        {
            World.Interface.TellPress();
            OnBack();
        }
        else
        {
            World.Interface.Screens.RefuseBack();
        }
        return true;
    }

    protected override void OnEnabled() => onShow?.Invoke();

    protected override void OnDisabled() => onHide?.Invoke();

    private void Tell(Action? handlers)
    {
        if (handlers is null)
        {
            World.Log.Warning("No Listeners!");
        }
        handlers?.Invoke();
    }
}

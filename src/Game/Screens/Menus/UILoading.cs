using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Asks the player to wait for something other than a scene, and keeps him from everything else.</summary>
public sealed class UILoading : Component, IScreen
{
    private const string Screen = "Waiting";

    [Child("Message")]
    private readonly Text _message = null!;

    public static void Show(string message) => World.Current.Interface.Screens.Open(Screen, message);

    public static void Hide() => World.Current.Interface.Screens.Close(Screen);

    void IScreen.OnOpened(object? argument) => _message.Value = (string)argument!;
}
